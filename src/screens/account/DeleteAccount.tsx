/*
 * Offers the link that deletes the account after a one-time code. The request belongs to the
 * parent, which also draws the code sheet, so this component needs a parent that mounts it.
 */
import { gaEvents, logGAEvent } from '#/analytics';
import { applyCustomToast, colors, TextLink } from '#/components';
import type { OtpRequest } from '#/components/otp';
import { FLOW_TYPE } from '#/constants/account';
import { signOutLocally } from '#/flows/signOut';
import { useText } from '#/localisation';

/** The backend deletes the account when it confirms the one-time code, so no other request follows. */
export function DeleteAccount({ otp }: { otp: OtpRequest }) {
  const text = useText();

  const deleteAccount = () => {
    // Logged on the press, so attempts that are given up at the code count too.
    logGAEvent(gaEvents.DELETE_ACCOUNT_INITIATE);
    otp.requestOtp({
      flowType: FLOW_TYPE.DELETE_ACCOUNT,
      onOtpSuccess: () => {
        // Only the local session is left to clear by now, so no log-out call is made.
        signOutLocally({ engagementEvent: false });
        applyCustomToast(text('account_deleted'));
      },
    });
  };

  return (
    <TextLink
      label={text('delete_account')}
      color={colors.dangerText}
      onPress={deleteAccount}
      disabled={otp.isRequesting}
    />
  );
}
