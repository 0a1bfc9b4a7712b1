import { StyleSheet, Text, View } from 'react-native';
import { useText } from '#/localisation';
import platformFlags from '#/platform/flags';
import { normalizeFont } from '../theme/scaling';
import { useTheme } from '../theme/ThemeProvider';
import { colors, FONTS } from '../theme/themeTokens';

export function NoDataPlaceHolder() {
  const text = useText();
  const { backgroundColor } = useTheme();
  return (
    <View style={[styles.page, { backgroundColor }]}>
      <Text style={styles.message}>{text('no_data')}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  message: {
    color: colors.text,
    fontFamily: platformFlags.isTV ? FONTS.ROBOTO_BOLD : FONTS.ROBOTO_MEDIUM,
    fontSize: normalizeFont(platformFlags.isTV ? 32 : 17),
  },
});
