/*
 * Shows the older start page for phones: a picture, a heading and up to two buttons. The
 * configuration decides whether the first button appears, and the session decides about the
 * second. Signing in is left to `signInFor`, which is given the home page as its target.
 */
import { Image } from 'expo-image';
import { StyleSheet, Text } from 'react-native';
import { imageAssets } from '#/assets/images';
import {
  COLORS,
  FONTS,
  formColumn,
  normalize,
  quietFace,
  RoundButton,
  ScrollPage,
  textSizes,
} from '#/components';
import { LOGIN_CONFIG } from '#/constants/account';
import { signInFor } from '#/flows/signInFor';
import { useText } from '#/localisation';
import { routeNames } from '#/navigation/routes';
import { useAppSelector } from '#/store';
import { selectIsSignedIn } from '#/store/selectors';

export function Landing() {
  const text = useText();
  // Subscribes to the store, so the sign-in button disappears by itself if the session begins
  // while this page is shown.
  const isSignedIn = useAppSelector(selectIsSignedIn);
  return (
    <ScrollPage contentStyle={formColumn}>
      <Image source={imageAssets.MIVO_GOT_ALL} contentFit="cover" style={styles.picture} />
      <Text role="heading" style={styles.heading}>
        {text('get_started')}
      </Text>
      {LOGIN_CONFIG.showRegistration && <RoundButton text={text('get_started_from')} />}
      {!isSignedIn && (
        <RoundButton
          isBordered
          colors={quietFace}
          text={text('login_signup')}
          onPress={() => signInFor({ page: { name: routeNames.HOME_SCREEN } })}
        />
      )}
    </ScrollPage>
  );
}

/**
 * The picture's height follows from its width, for example 200 for a width of 374, so its space is
 * reserved before the image has loaded.
 */
const styles = StyleSheet.create({
  picture: { width: '100%', aspectRatio: 1.87, borderRadius: normalize(10) },
  heading: {
    marginVertical: normalize(16),
    color: COLORS.COLOR_FFFFFFE6,
    fontFamily: FONTS.ROBOTO_BOLD,
    fontSize: textSizes.title,
    textAlign: 'center',
  },
});
