import { StyleSheet, Text } from 'react-native';
import { gaEvents, logGAEvent } from '#/analytics';
import { applyCustomToast, Button, COLORS, FONTS, normalize, normalizeFont } from '#/components';
import type { OtpRequest } from '#/components/otp';
import { FLOW_TYPE } from '#/constants/account';
import { signOutLocally } from '#/flows/signOut';
import { useText } from '#/localisation';

/** Deletes the account for good: the service does it as soon as the one-time code is confirmed. */
export function DeleteAccount({ otp }: { otp: OtpRequest }) {
  const text = useText();

  const deleteAccount = () => {
    logGAEvent(gaEvents.DELETE_ACCOUNT_INITIATE);
    otp.requestOtp({
      flowType: FLOW_TYPE.DELETE_ACCOUNT,
      onConfirmed: () => {
        signOutLocally({ engagementEvent: false });
        applyCustomToast(text('account_deleted'));
      },
    });
  };

  return (
    <Button onPress={deleteAccount} disabled={otp.isRequesting} style={styles.button}>
      <Text style={styles.text}>{text('delete_account')}</Text>
    </Button>
  );
}

const styles = StyleSheet.create({
  button: {
    alignSelf: 'center',
    paddingVertical: normalize(12),
    paddingHorizontal: normalize(20),
    borderRadius: normalize(6),
  },
  text: {
    color: COLORS.COLOR_F74949,
    fontFamily: FONTS.ROBOTO_MEDIUM,
    fontSize: normalizeFont(17),
  },
});
