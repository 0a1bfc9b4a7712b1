import { StyleSheet, Text, View } from 'react-native';
import platformFlags from '#/platform/flags';
import { Icon } from '../icons/Icon';
import { normalize, normalizeFont, normalizeHeight, WINDOW_WIDTH } from '../theme/scaling';
import { COLORS, FONTS } from '../theme/themeTokens';
import type { ToastContent } from './toast';

export function ToastCard({ type, text1, text2 }: ToastContent) {
  if (type === 'mivoToast') {
    return (
      <View style={styles.card}>
        {!!text1 && <Text style={styles.title}>{text1}</Text>}
        {!!text2 && <Text style={styles.message}>{text2}</Text>}
      </View>
    );
  }

  const isError = type === 'error';
  return (
    <View style={[styles.bar, isError && styles.errorBar]}>
      <Icon name={isError ? 'Alert' : 'Check'} size={normalize(20)} />
      <View style={styles.barTexts}>
        {isError && !!text1 && <Text style={styles.barText}>{text1}</Text>}
        {!!text2 && <Text style={styles.barText}>{text2}</Text>}
      </View>
    </View>
  );
}

const text = { color: COLORS.COLOR_F2F2F7, fontSize: normalizeFont(15) };

const styles = StyleSheet.create({
  card: {
    width: WINDOW_WIDTH - normalize(32),
    paddingVertical: normalize(12),
    paddingHorizontal: normalize(16),
    gap: normalize(4),
    backgroundColor: COLORS.COLOR_091E38E5,
    borderWidth: 1,
    borderColor: COLORS.COLOR_FFFFFF99,
    borderRadius: normalize(8),
  },
  title: { ...text, fontFamily: FONTS.ROBOTO_BOLD },
  message: { ...text, fontFamily: FONTS.ROBOTO_REGULAR },
  bar: {
    width: WINDOW_WIDTH * 0.75,
    minHeight: normalizeHeight(platformFlags.isTV ? 90 : 45),
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalize(10),
    paddingVertical: normalize(8),
    paddingHorizontal: normalize(12),
    backgroundColor: COLORS.COLOR_3FBA9E,
    borderRadius: normalize(3),
  },
  errorBar: { backgroundColor: COLORS.COLOR_E54C4C },
  barTexts: { flex: 1 },
  barText: { ...text, color: COLORS.COLOR_FFFFFF, fontFamily: FONTS.ROBOTO_MEDIUM },
});
