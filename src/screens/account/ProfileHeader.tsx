/*
 * Greets the viewer by profile name and shows what their sign-in state calls for: the masked
 * e-mail address and the subscription, or an invitation to sign in. All of it is read from the
 * store, so the header changes by itself when the viewer signs in or out or switches profile.
 */
import { StyleSheet, Text, View } from 'react-native';
import {
  Avatar,
  colors,
  FONTS,
  GradientButton,
  normalize,
  textSizes,
  typography,
} from '#/components';
import { signInFor } from '#/flows/signInFor';
import { useRichText, useText } from '#/localisation';
import { routeNames } from '#/navigation/routes';
import { useAppSelector } from '#/store';
import { selectCurrentProfile, selectIsSignedIn, selectSubscriber } from '#/store/selectors';
import { maskEmail } from '#/utils/text';
import { SubscriptionSummary } from './SubscriptionSummary';

export function ProfileHeader() {
  const text = useText();
  // Puts a component into a translated sentence, so the translation decides where the bold name
  // stands.
  const richText = useRichText();
  const isSignedIn = useAppSelector(selectIsSignedIn);
  // Masked before it reaches the layout. The subscriber may be missing, and the address line is
  // then left out if nothing comes back.
  const email = maskEmail(useAppSelector(selectSubscriber)?.email);
  const profile = useAppSelector(selectCurrentProfile);
  // Guests get the fixed guest name, even if the store holds a profile.
  const name = isSignedIn ? profile?.profileName : text('quintaro_guest');

  return (
    <View style={styles.header}>
      <View style={styles.identity}>
        <Avatar photo={profile?.profilePhoto} size={normalize(48)} />
        <View style={styles.texts}>
          <Text role="heading" numberOfLines={1} style={styles.welcome}>
            {richText('welcome', { name: <Text style={styles.name}>{name}</Text> })}
          </Text>
          {isSignedIn && !!email && (
            <Text numberOfLines={1} style={styles.detail}>
              {email}
            </Text>
          )}
        </View>
      </View>
      {isSignedIn ? <SubscriptionSummary /> : <SignInInvitation />}
    </View>
  );
}

function SignInInvitation() {
  const text = useText();
  // Names the home screen as the page for after sign-in, unlike the menu rows of `ProfileScreen`,
  // which name their own route.
  const signIn = () => signInFor({ page: { name: routeNames.HOME_SCREEN } }, 'Settings');
  return (
    <>
      <View style={styles.offer}>
        <Text style={styles.name}>{text('quintaro_free')}</Text>
        <Text style={styles.detail}>{text('login_unlock_feature')}</Text>
      </View>
      <GradientButton text={text('login_signup_profile')} onPress={signIn} />
    </>
  );
}

/**
 * Shared by the greeting and the name, so that inside the sentence the two differ only in font
 * weight.
 */
const large = { color: colors.text, fontSize: textSizes.heading };

const styles = StyleSheet.create({
  header: { paddingHorizontal: normalize(16), gap: normalize(20) },
  identity: { flexDirection: 'row', alignItems: 'center', gap: normalize(12) },
  texts: { flex: 1, gap: normalize(2) },
  offer: { gap: normalize(4) },
  welcome: { ...large, fontFamily: FONTS.ROBOTO_REGULAR },
  name: { ...large, fontFamily: FONTS.ROBOTO_BOLD },
  detail: typography.body,
});
