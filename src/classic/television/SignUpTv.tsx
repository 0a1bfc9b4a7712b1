import { Image } from 'expo-image';
import { StyleSheet, Text, View } from 'react-native';
import { COLORS, FONTS, normalize } from '#/components';
import { textSizes } from '#/components/television/sizes';
import { useText } from '#/localisation';
import { useAppSelector } from '#/store';
import { getFullImagePath } from '#/store/images';
import { selectQrCodeImages } from '#/store/selectors';
import { useSteps } from '../steps';
import { FormPage } from './FormPage';
import { TvButton } from './kit';

/** Sends whoever has no account to a phone or a computer, where one can be made. */
export function SignUpTv() {
  const text = useText();
  const { popTo } = useSteps();
  const { qrCodeLink, redirectionlink } = useAppSelector(selectQrCodeImages)?.tvSignUp ?? {};
  return (
    <FormPage title={text('sign_up_tv')} note={text('sign_up_scan_code_txt')}>
      {!!qrCodeLink && (
        <View style={styles.picture}>
          <Image
            source={getFullImagePath(qrCodeLink)}
            accessibilityLabel={redirectionlink}
            contentFit="contain"
            style={styles.qrCode}
          />
        </View>
      )}
      <Text style={styles.address}>{redirectionlink?.replace(/^https?:\/\//, '')}</Text>
      <TvButton buttonText={text('sign_in')} onPress={() => popTo('Login')} />
    </FormPage>
  );
}

const styles = StyleSheet.create({
  picture: {
    width: normalize(400),
    height: normalize(400),
    alignSelf: 'center',
    padding: normalize(20),
    borderRadius: normalize(20),
    backgroundColor: COLORS.COLOR_FFFFFF,
  },
  qrCode: { flex: 1 },
  address: {
    color: COLORS.COLOR_FFFFFF,
    fontFamily: FONTS.ROBOTO_BOLD,
    fontSize: textSizes.heading,
    textAlign: 'center',
  },
});
