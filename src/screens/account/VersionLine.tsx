import { StyleSheet, Text } from 'react-native';
import { COLORS, FONTS, normalizeFont } from '#/components';
import { useText } from '#/localisation';
import { deviceInfo } from '#/platform/deviceInfo';
import { envConfig } from '#/services/environment';

/** Marks of the addresses that are not the live platform's; the first that fits counts. */
const environments = [
  ['dev', 'Dev'],
  ['int', 'Pre-Int'],
  ['test', 'Test'],
] as const;

function versionText() {
  const { appVersion, buildNumber } = deviceInfo;
  const environment = environments.find(([mark]) => envConfig.baseUrl.includes(mark))?.[1];
  return [appVersion, buildNumber && `(${buildNumber})`, environment].filter(Boolean).join(' ');
}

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
