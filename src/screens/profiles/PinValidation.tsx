import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import {
  applyCustomToast,
  CodeBoxes,
  colors,
  failureToast,
  Loader,
  normalize,
  TextLink,
  useCodeEntry,
} from '#/components';
import { OtpModal, useOtpRequest } from '#/components/otp';
import { FLOW_TYPE, PIN_VALIDATION_LENGTH } from '#/constants/account';
import { followIntention } from '#/flows/followIntention';
import { useText } from '#/localisation';
import { useAppNavigation, useRouteParams } from '#/navigation/params';
import { routeNames } from '#/navigation/routes';
import { useOneCall, usePageCall } from '#/services/fetching/oneCall';
import { handOverPinProof, type PinProof } from '#/services/pinProof';
import { getProfileList, removeProfilePin, validateUserPin } from '#/services/profiles';
import { useAppSelector } from '#/store';
import { selectCurrentProfile, selectProfileList } from '#/store/selectors';
import { makeProfileCurrent } from './makeProfileCurrent';
import { PinPage } from './PinPage';

/** Milliseconds until the field gets the focus: the keyboard must not open during the page transition. */
const FOCUS_AFTER = 400;

/** Asks for the PIN before a locked profile opens, and before the PIN itself is changed or removed. */
export function PinValidation() {
  const text = useText();
  const navigation = useAppNavigation();
  const { profileId, resetPin } = useRouteParams<'PinValidation'>();
  const chosen = useAppSelector(selectProfileList).find(({ id }) => id === profileId);
  const current = useAppSelector(selectCurrentProfile);
  const checkedId = profileId ?? current?.profileId;
  const validation = usePageCall();
  const removal = useOneCall();
  const { requestOtp, isRequesting, otpSheet } = useOtpRequest();
  const isBusy = validation.isBusy || removal.isBusy || isRequesting;
  const [isWrong, setWrong] = useState(false);

  const openSetPin = (proof: PinProof, isProfilePinExists: boolean) => {
    if (!navigation.isFocused()) return;
    handOverPinProof(proof);
    // `navigate` keeps this page in the stack: to open a locked profile, the viewer then enters the new PIN here.
    if (chosen) navigation.navigate(routeNames.SET_PIN, { isProfilePinExists, profileId });
    else navigation.replace(routeNames.SET_PIN, { isProfilePinExists });
  };

  const check = async (pin: string) => {
    if (checkedId === undefined) return;
    setWrong(false);
    try {
      const proof = await validation.run(() => validateUserPin({ profileId: checkedId, pin }));
      if (chosen) {
        makeProfileCurrent(chosen);
        followIntention();
      } else if (resetPin) {
        const { message } = await removal.run(() =>
          removeProfilePin({ ...proof, profileId: checkedId, pin }),
        );
        applyCustomToast(message);
        if (navigation.isFocused()) navigation.goBack();
      } else {
        openSetPin(proof, true);
      }
    } catch (failure) {
      setWrong(true);
      entry.clear();
      failureToast(failure);
      // Updates the profiles in the store. If this profile was deleted on another device, the page then closes.
      getProfileList().catch(() => {});
    }
  };

  const entry = useCodeEntry({
    length: PIN_VALIDATION_LENGTH,
    nonDigits: 'clear',
    onComplete: check,
  });

  const { input } = entry.boxes;
  const focusTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useFocusEffect(
    useCallback(() => {
      setWrong(false);
      focusTimer.current = setTimeout(() => input.current?.focus(), FOCUS_AFTER);
      return () => clearTimeout(focusTimer.current);
    }, [input]),
  );

  const isGone = profileId !== undefined && !chosen;
  useFocusEffect(
    useCallback(() => {
      if (isGone) navigation.goBack();
    }, [isGone, navigation]),
  );

  const askForCode = () => {
    // The field must not take the focus from the sheet for the code: the digits typed there would be sent as a PIN.
    clearTimeout(focusTimer.current);
    Keyboard.dismiss();
    requestOtp({
      flowType: FLOW_TYPE.PIN_VALIDATION,
      onOtpSuccess: (proof) => openSetPin(proof, false),
    });
  };

  return (
    <PinPage
      title={text(profileId === undefined ? 'validate_pin' : 'profile_lock')}
      explanation={text('EnterPinText')}
      profile={chosen ?? current}
    >
      <CodeBoxes
        entry={entry}
        label={text('profile_pin')}
        masked
        error={isWrong}
        onTouch={() => setWrong(false)}
      />
      <View style={styles.below}>
        <TextLink
          label={`${text('forgot_pin')}?`}
          color={isBusy ? colors.transparent : colors.highlight}
          onPress={askForCode}
          disabled={isBusy}
        />
        {isBusy && <Loader size="small" style={styles.busy} />}
      </View>
      <OtpModal {...otpSheet} />
    </PinPage>
  );
}

const styles = StyleSheet.create({
  below: { height: normalize(48), justifyContent: 'center' },
  busy: { backgroundColor: colors.transparent },
});
