/*
 * Draws a centred notice with a heading, a message and one button, and hands each press of that
 * button to the `onRetry` of its parent. It keeps no state and starts no request, so the parent
 * has to stop rendering it once another try begins or succeeds.
 */
import { StyleSheet, Text, View } from 'react-native';
import { COLORS, FONTS, normalize, normalizeFont, RoundButton } from '#/components';
import { useText } from '#/localisation';

/** Without the platform's configuration and menu there is nothing to show: says so, offers another try. */
export function StartFailure({ onRetry }: { onRetry: () => void }) {
  const text = useText();
  return (
    <View style={styles.page}>
      <Text style={styles.heading}>{text('network_error')}</Text>
      <Text style={styles.message}>{text('something_went_wrong')}</Text>
      <RoundButton text={text('try_again')} onPress={onRetry} style={styles.button} />
    </View>
  );
}

/**
 * `flex: 1` with both centring rules puts the notice in the middle of whatever space the parent
 * leaves it.
 */
const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: normalize(24),
    backgroundColor: COLORS.COLOR_000000,
  },
  heading: {
    color: COLORS.COLOR_FFFFFF,
    fontFamily: FONTS.ROBOTO_BOLD,
    fontSize: normalizeFont(22),
    marginBottom: normalize(8),
  },
  message: {
    color: COLORS.COLOR_FFFFFF99,
    fontFamily: FONTS.ROBOTO_REGULAR,
    fontSize: normalizeFont(16),
    textAlign: 'center',
  },
  button: { width: normalize(200), marginTop: normalize(24) },
});
