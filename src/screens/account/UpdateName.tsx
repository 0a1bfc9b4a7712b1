/*
 * Shows the present name in a locked field and takes the new one in a second field. Saving goes
 * through `useFieldUpdate`, which also reports the result and leaves the page.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { gaEvents } from '#/analytics';
import { TextField } from '#/components';
import { useText } from '#/localisation';
import { useRouteParams } from '#/navigation/params';
import { FieldForm } from './FieldForm';
import { useFieldUpdate } from './useFieldUpdate';

export function UpdateName() {
  const text = useText();
  const { value } = useRouteParams<'UpdateAccount'>();
  // Starts empty rather than with the present name, so saving is impossible until something is
  // entered.
  const [name, setName] = useState('');
  const { update, isBusy } = useFieldUpdate({
    success: gaEvents.ACCOUNT_NAME_SUCCESS,
    failure: gaEvents.ACCOUNT_NAME_FAILURE,
  });
  // The second argument isn't saved with the account: it only accompanies the success event.
  const save = () => name && update({ name }, { user_name: name });

  return (
    <FieldForm canSave={!!name} isBusy={isBusy} onUpdate={save}>
      <TextField
        label={text('existing_name')}
        value={value}
        editable={false}
        autoFocus={false}
        style={styles.fixed}
      />
      <TextField
        label={text('new_name')}
        value={name}
        onChangeText={setName}
        autoCapitalize="words"
        autoComplete="name"
        onSubmitEditing={save}
      />
    </FieldForm>
  );
}

const styles = StyleSheet.create({ fixed: { opacity: 0.6 } });
