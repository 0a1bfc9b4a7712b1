/*
 * Shows whether the profile has a PIN and starts setting, changing or removing it. Without a PIN
 * the way leads through a one-time code to the screen that sets one; with a PIN both actions lead
 * to the validation screen. The code sheet belongs to the parent.
 */
import { ListRow, RowGroup } from '#/components';
import type { OtpRequest } from '#/components/otp';
import { FLOW_TYPE } from '#/constants/account';
import { useText } from '#/localisation';
import { useAppNavigation } from '#/navigation/params';
import { routeNames } from '#/navigation/routes';
import { handOverPinProof } from '#/services/pinProof';
import { RowWithButton } from './RowWithButton';

interface ProfilePinProps {
  otp: OtpRequest;
  isProfilePinExists?: boolean;
}

/** The first PIN is set with a one-time code. To change or remove it, the viewer enters the old PIN. */
export function ProfilePin({ otp, isProfilePinExists }: ProfilePinProps) {
  const text = useText();
  const navigation = useAppNavigation();

  const setPin = () =>
    otp.requestOtp({
      flowType: FLOW_TYPE.PIN_VALIDATION,
      onOtpSuccess: (proof) => {
        // The viewer may have left the page by the time the code is confirmed. The proof is then
        // dropped, and they are not pulled to another screen.
        if (!navigation.isFocused()) return;
        // Handed over before navigating, so that it is in place when the next screen opens. It
        // does not travel in the route parameters.
        handOverPinProof(proof);
        navigation.navigate(routeNames.SET_PIN, { isProfilePinExists: false });
      },
    });
  // `resetPin` is false for the 'reset_pin' button and true for the 'remove_pin' row.
  const validatePin = (resetPin: boolean) =>
    navigation.navigate(routeNames.PIN_VALIDATION, { resetPin });

  return (
    <RowGroup title={text('profile_pin')}>
      <RowWithButton
        label={text('pin')}
        value={isProfilePinExists ? '****' : '_'}
        action={text(isProfilePinExists ? 'reset_pin' : 'set_pin')}
        onPress={isProfilePinExists ? () => validatePin(false) : setPin}
        disabled={otp.isRequesting}
      />
      {isProfilePinExists && (
        <ListRow label={text('remove_pin')} onPress={() => validatePin(true)} />
      )}
    </RowGroup>
  );
}
