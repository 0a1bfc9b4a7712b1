/*
 * Saves a password for the account whose identifier came with the route, and then shows the
 * success page. `flowType` chooses the texts and whether a name is asked for. The token for the
 * call is in the shared `confirmed` object, so it has to be set before this page saves.
 */
import { useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import {
  COLORS,
  FONTS,
  failureToast,
  GradientButton,
  NewPasswordFields,
  normalizeFont,
  ScrollPage,
  TextInputBox,
  useNewPassword,
} from '#/components';
import { useCalmError } from '#/components/fields/useCalmError';
import { useText } from '#/localisation';
import { useOneCall } from '#/services/oneCall';
import { setPassword } from '../../olderCodes';
import { confirmed, type StepParams, useSteps } from '../../steps';
import { column } from '../column';

/** Sets the password of a new account, or another one in place of what was forgotten. */
export function CreateProfile() {
  const text = useText();
  const navigation = useSteps();
  const { flowType, identifier } = useRoute().params as StepParams<'CreateProfile'>;
  const isNew = flowType === 'SIGN_UP';
  const [name, setName] = useState('');
  // An empty name gives no message, and spaces at the ends don't count: ' Al ' has two characters
  // left and gets the message, 'Ali' doesn't.
  const nameError = useCalmError(
    name && name.trim().length < 3 ? 'name_should_min_three_characters' : '',
  );
  const entry = useNewPassword();
  const { run, isBusy } = useOneCall();

  const save = async () => {
    // Nothing is sent until the entry is good, whether the button or the keyboard called `save`.
    if (!entry.isGood) return entry.demandBoth();
    try {
      await run(() => setPassword(entry.password, identifier, confirmed.token));
      // Cleared after the call has succeeded. If it throws, this line is skipped and the token is
      // still there for another attempt.
      confirmed.token = '';
      // The viewer may have left during the call, and then the page they are on must stay.
      // `replace` also takes this form off the stack, so that going back doesn't lead to it.
      if (navigation.isFocused()) navigation.replace('OtpSuccess', { flowType });
    } catch (failure) {
      failureToast(failure);
    }
  };

  return (
    <ScrollPage title={text('you_are_almost_done')} contentStyle={column}>
      <Text style={styles.text}>
        {text(isNew ? 'please_enter_your_name_and_password' : 'setNewPassword')}
      </Text>
      {isNew && (
        <TextInputBox
          label={text('enter_your_name')}
          value={name}
          onChangeText={setName}
          autoCapitalize="words"
          autoComplete="name"
          error={nameError}
          errorMessage={text(nameError)}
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
  text: {
    color: COLORS.COLOR_FFFFFFCC,
    fontFamily: FONTS.ROBOTO_REGULAR,
    fontSize: normalizeFont(17),
  },
});
