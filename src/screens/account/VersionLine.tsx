import { StyleSheet, Text } from 'react-native';
import { COLORS, FONTS, normalizeFont } from '#/components';
import { useText } from '#/localisation';
import { versionText } from '#/services/version';

export function VersionLine() {
  const text = useText();
  return (
    <Text style={styles.version}>
      {text('version')} {versionText()}
    </Text>
  );
}

const styles = StyleSheet.create({
  version: {
    color: COLORS.COLOR_FFFFFF99,
    fontFamily: FONTS.ROBOTO_REGULAR,
    fontSize: normalizeFont(15),
    textAlign: 'center',
  },
});
