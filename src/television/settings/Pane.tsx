/*
 * Frames a section of the settings with a heading and a tinted background. `AccountPane` builds on
 * `Pane` and puts a request to sign in where the children would be if the viewer is signed out.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { COLORS, normalize, normalizeHeight, typography } from '#/components';
import { useText } from '#/localisation';
import { useAppSelector } from '#/store';
import { selectIsSignedIn } from '#/store/selectors';

type PaneProps = { title: string; children: ReactNode };

export const Pane = ({ title, children }: PaneProps) => (
  <View style={styles.pane}>
    <Text role="heading" style={styles.title}>
      {title}
    </Text>
    {children}
  </View>
);

/**
 * Children that aren't rendered don't mount, so their hooks load nothing for a guest. They mount
 * as soon as `isSignedIn` becomes true.
 */
export function AccountPane({ title, children }: PaneProps) {
  const text = useText();
  const isSignedIn = useAppSelector(selectIsSignedIn);
  return (
    <Pane title={title}>
      {isSignedIn ? children : <Text style={styles.text}>{text('login_to_unlock')}</Text>}
    </Pane>
  );
}

/**
 * The `26` added to the colour is its alpha in hexadecimal: 38 of 255, or about 15% opacity.
 */
const styles = StyleSheet.create({
  pane: {
    gap: normalizeHeight(28),
    padding: normalize(40),
    borderRadius: normalize(16),
    backgroundColor: `${COLORS.COLOR_60D7FB}26`,
  },
  title: { ...typography.heading, color: COLORS.COLOR_F2F2F7 },
  text: { ...typography.hint, color: COLORS.COLOR_F2F2F7 },
});
