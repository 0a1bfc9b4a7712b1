import { BlurView } from 'expo-blur';
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { normalize } from '../theme/scaling';
import { useTheme } from '../theme/ThemeProvider';
import { COLORS, colors, FONTS, textSizes, typography } from '../theme/themeTokens';

type TvDialogProps = {
  title?: string;
  message?: string;
  /** The buttons, which are placed side by side. */
  children: ReactNode;
};

export function TvDialog({ title, message, children }: TvDialogProps) {
  const { headingsColor = colors.text } = useTheme();
  return (
    <View style={styles.screen}>
      <BlurView intensity={10} tint="dark" style={StyleSheet.absoluteFill} />
      <LinearGradient colors={shade} style={StyleSheet.absoluteFill} />
      {/* On televisions screen readers only read the focused button by themselves, so the question is a live region. */}
      <Text role="heading" aria-live="polite" style={[styles.title, { color: headingsColor }]}>
        {title}
      </Text>
      {!!message && <Text style={styles.message}>{message}</Text>}
      <View style={styles.buttons}>{children}</View>
    </View>
  );
}

const shade = [`${COLORS.COLOR_380460}82`, COLORS.COLOR_00000080] as const;

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: normalize(24),
    // Darkens the page behind the dialog. Otherwise the texts of the page would be as bright as the question.
    backgroundColor: colors.shade,
  },
  title: {
    maxWidth: normalize(730),
    fontFamily: FONTS.ROBOTO_BOLD,
    fontSize: textSizes.title,
    textAlign: 'center',
  },
  message: {
    ...typography.hint,
    maxWidth: normalize(730),
    fontSize: textSizes.regular,
    textAlign: 'center',
  },
  buttons: { flexDirection: 'row', gap: normalize(40), marginTop: normalize(24) },
});
