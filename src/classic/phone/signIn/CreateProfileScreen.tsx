/*
 * Draws the form for a password, while `useNewPasswordStep` holds the entry, the busy state and
 * the saving. Its `isNew` decides between two variants: with a name field and the sign-up texts,
 * or with the password fields alone, which then take the focus.
 */
import { useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import {
  formColumn,
  GradientButton,
  NewPasswordFields,
  ScrollPage,
  TextField,
  typography,
} from '#/components';
import { useCalmError } from '#/components/fields/useCalmError';
import { useText } from '#/localisation';
import { useNewPasswordStep } from '../../useNewPasswordStep';

/** Asks for the password of a new account, or for a new password after the old one was forgotten. */
export function CreateProfileScreen() {
  const text = useText();
  const { isNew, entry, isBusy, save } = useNewPasswordStep();
  const [name, setName] = useState('');
  // The length is taken without the spaces at the ends, so 'Jo ' counts as two characters and gets
  // the message. An untouched, empty field gets none.
  const nameError = useCalmError(
    name && name.trim().length < 3 ? 'name_should_min_three_characters' : '',
  );

  return (
    <ScrollPage title={text('you_are_almost_done')} contentStyle={formColumn}>
      <Text style={styles.text}>
        {text(isNew ? 'please_enter_your_name_and_password' : 'setNewPassword')}
      </Text>
      {isNew && (
        <TextField
          label={text('enter_your_name')}
          value={name}
          onChangeText={setName}
          autoCapitalize="words"
          autoComplete="name"
          error={text(nameError)}
        />
      )}
      <NewPasswordFields entry={entry} autoFocus={!isNew} onSubmitEditing={save} />
      <GradientButton
        text={text(isNew ? 'sign_up' : 'changePassword')}
        onPress={save}
        loading={isBusy}
        disabled={isBusy}
      />
    </ScrollPage>
  );
}

const styles = StyleSheet.create({
  text: typography.body,
});
