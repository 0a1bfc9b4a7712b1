/*
 * Fills the screen with the offline notice and a single button, which has the focus first. The
 * page keeps no state: the caller tries again in `onRetry` and sets `isRetrying` meanwhile, which
 * replaces the button's text with a spinner.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, Text } from 'react-native';
import { useText } from '#/localisation';
import type { OfflineNoticeProps } from '../dialogs/NoInternet';
import { normalize } from '../theme/scaling';
import { COLORS, FONTS, textSizes, typography } from '../theme/themeTokens';
import { TvButton } from './TvButton';

/** The television version of `NoInternet`. */
export function NoInternetPage({ isRetrying, onRetry }: OfflineNoticeProps) {
  const text = useText();
  return (
    <LinearGradient colors={[COLORS.COLOR_001122, COLORS.COLOR_000000]} style={styles.page}>
      <Text role="heading" style={styles.title}>
        {text('networkError')}
      </Text>
      <Text style={styles.subTitle}>{text('check_internet')}</Text>
      <Text style={styles.message}>{text('no_internet_connection')}</Text>
      <Text style={styles.message}>{text('please_check_internet_try_again')}</Text>
      <TvButton
        preferredFocus
        buttonText={text('please_try_again')}
        loading={isRetrying}
        onPress={onRetry}
        style={styles.retry}
      />
    </LinearGradient>
  );
}

/**
 * Stands apart from `styles` because `subTitle` builds on it too.
 */
const message = {
  ...typography.body,
  fontSize: textSizes.regular,
};

/**
 * The spread styles come first, so that the font and size after them win.
 */
const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: normalize(16) },
  title: { ...typography.title, fontSize: textSizes.hero },
  subTitle: { ...message, fontFamily: FONTS.ROBOTO_MEDIUM, fontSize: textSizes.title },
  message,
  retry: { marginTop: normalize(32) },
});
