/*
 * Renders a centred line with the localised word for "version" followed by the result of
 * `versionText()`.
 */
import { StyleSheet, Text } from 'react-native';
import { typography } from '#/components';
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
    ...typography.hint,
    textAlign: 'center',
  },
});
