/*
 * Offers a password or a one-time code for signing in. It keeps no state: the parent controls
 * `visible`, and choosing an option only calls back without closing the sheet.
 */
import { quietFace, RoundButton, Sheet } from '#/components';
import { useText } from '#/localisation';

interface SignInOptionModalProps {
  visible: boolean;
  onClose: () => void;
  onPassword: () => void;
  onCode: () => void;
}

export function SignInOptionModal({
  visible,
  onClose,
  onPassword,
  onCode,
}: SignInOptionModalProps) {
  const text = useText();
  return (
    <Sheet visible={visible} onClose={onClose} title={text('choose_option')}>
      <RoundButton text={text('sign_in_with_password')} onPress={onPassword} />
      <RoundButton text={text('sign_in_with_otp')} onPress={onCode} colors={quietFace} />
    </Sheet>
  );
}
