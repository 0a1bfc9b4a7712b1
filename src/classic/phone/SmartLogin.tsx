/*
 * Pairs a TV with the viewer's account by means of a code typed on the phone. `useTvPairing`
 * supplies one `entry` that the code boxes and the button share, so the button unlocks once the
 * entry is complete and `pair` then submits it. A viewer who isn't signed in gets only a sign-in
 * button, which starts `signInFor` with this page as its target.
 */
import { StyleSheet, Text, View } from 'react-native';
import {
  CodeBoxes,
  formColumn,
  normalize,
  RoundButton,
  ScrollPage,
  typography,
} from '#/components';
import { signInFor } from '#/flows/signInFor';
import { useTvPairing } from '#/flows/useTvPairing';
import { useText } from '#/localisation';
import { routeNames } from '#/navigation/routes';
import { useAppSelector } from '#/store';
import { selectIsSignedIn, selectSubscriber } from '#/store/selectors';
import { ProfileIcon } from './ProfileIcon';

/**
 * Must name the same page as the `SMARTLOGIN` entry in `phonePages`.
 */
const here = {
  name: routeNames.SIDE_DOOR,
  params: { door: 'classic', page: 'SMARTLOGIN' },
} as const;

export function SmartLogin() {
  const text = useText();
  // `||` instead of `??` makes an empty name fall back to the guest text too.
  const name = useAppSelector(selectSubscriber)?.name || text('guest_user');
  const isSignedIn = useAppSelector(selectIsSignedIn);
  const { entry, pair, isBusy } = useTvPairing();
  return (
    <ScrollPage title="Smart Tv Quick Login" contentStyle={formColumn}>
      <View style={styles.viewer}>
        <ProfileIcon userId={name} />
        <Text style={styles.greeting}>{`${text('hi')},\n${name}!`}</Text>
      </View>
      {isSignedIn ? (
        <>
          <Text style={styles.text}>{text('smartLoginOtpText')}</Text>
          <CodeBoxes entry={entry} label={text('smartLoginOtpText')} letters />
          <RoundButton
            text={text('activate')}
            onPress={pair}
            loading={isBusy}
            disabled={!entry.isComplete || isBusy}
          />
        </>
      ) : (
        <RoundButton text={text('sign_in')} onPress={() => signInFor({ page: here })} />
      )}
    </ScrollPage>
  );
}

const styles = StyleSheet.create({
  viewer: { flexDirection: 'row', alignItems: 'center', gap: normalize(14) },
  greeting: typography.heading,
  text: typography.body,
});
