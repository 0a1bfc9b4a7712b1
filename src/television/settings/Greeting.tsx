/*
 * Draws the band at the top of the settings, which welcomes the viewer by name. A signed-in viewer
 * also sees a masked email address if there is one, and a guest sees an offer and a button that
 * calls `onSignIn`. Everything about the viewer is read from the store.
 */
import { StyleSheet, Text, View } from 'react-native';
import { COLORS, colors, Icon, normalize, normalizeHeight, typography } from '#/components';
import { TvButton } from '#/components/television';
import { useText } from '#/localisation';
import { useAppSelector } from '#/store';
import { selectDictionary, selectIsSignedIn, selectSubscriber } from '#/store/selectors';
import { maskEmail } from '#/utils/text';

type GreetingProps = {
  /** `focusId` of the element to which the Down key moves the focus. */
  below: string;
  onSignIn: () => void;
};

/**
 * The button is at the right end of the band, pushed there by the flexible `offer` box, so the
 * Down key gets an explicit target in `below`. It matters only for guests, since the band has no
 * button otherwise.
 */
export function Greeting({ below, onSignIn }: GreetingProps) {
  const text = useText();
  const isSignedIn = useAppSelector(selectIsSignedIn);
  // There may be no subscriber, and the empty object keeps the destructuring from throwing.
  const { firstName, name, email } = useAppSelector(selectSubscriber) ?? {};
  const offer = useAppSelector(selectDictionary)?.mivo_free;
  // With no `firstName` but a `name` of "Asha", this gives "Asha". If both are missing, the
  // welcome text gets an empty name.
  const who = isSignedIn ? (firstName ?? name ?? '') : text('mivoGuest');
  return (
    <View style={styles.band}>
      <Icon name="Mivo" size={normalize(56)} />
      <View>
        <Text style={styles.greeting}>{text('welcome', { name: who })}</Text>
        {isSignedIn && !!email && <Text style={styles.text}>{maskEmail(email)}</Text>}
      </View>
      {!isSignedIn && (
        <>
          <View style={styles.line} />
          <View style={styles.offer}>
            {!!offer && <Text style={styles.greeting}>{offer}</Text>}
            <Text style={styles.text}>{text('subscribe_to_premium_titles')}</Text>
          </View>
          <TvButton next={{ down: below }} buttonText={text('loginS_signup')} onPress={onSignIn} />
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  band: {
    height: normalizeHeight(140),
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalize(32),
    paddingHorizontal: normalize(40),
    borderRadius: normalize(16),
    backgroundColor: colors.surface,
  },
  greeting: {
    ...typography.heading,
    color: COLORS.COLOR_F2F2F7,
  },
  text: {
    ...typography.hint,
    color: COLORS.COLOR_F2F2F7CC,
  },
  line: { width: 1, height: '60%', backgroundColor: colors.surfaceHigh },
  offer: { flex: 1 },
});
