import { StyleSheet, Text } from 'react-native';
import { typography } from '#/components';
import { useText } from '#/localisation';
import { useAppSelector } from '#/store';
import { selectQrCodeImages } from '#/store/selectors';
import { useSteps } from '../steps';
import { FormPage } from './FormPage';
import { QrCode, TvButton } from './kit';

/** Accounts can't be created on a television: the QR code and the address lead to a page for phones and computers. */
export function SignUpTv() {
  const text = useText();
  const { popTo } = useSteps();
  const { qrCodeLink, redirectionlink } = useAppSelector(selectQrCodeImages)?.tvSignUp ?? {};
  return (
    <FormPage title={text('sign_up_tv')} note={text('sign_up_scan_code_txt')}>
      {!!qrCodeLink && <QrCode picture={qrCodeLink} label={redirectionlink} />}
      <Text style={styles.address}>{redirectionlink?.replace(/^https?:\/\//, '')}</Text>
      <TvButton buttonText={text('sign_in')} onPress={() => popTo('Login')} />
    </FormPage>
  );
}

const styles = StyleSheet.create({
  address: {
    ...typography.heading,
    textAlign: 'center',
  },
});
