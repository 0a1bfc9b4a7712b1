/*
 * Gives television pages a centred column with a mark, a title, an optional note and then the
 * content. `LanguageScreen` and `SignUpTv` fill it.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { AppLogo, colors, normalize, normalizeHeight, textSizes, typography } from '#/components';
import { GradientPage } from './kit';

interface FormPageProps {
  /** Shown in place of the logo. */
  mark?: ReactNode;
  title: string;
  /**
   * Left out when it is empty, so that an empty string doesn't leave a second gap between the
   * title and the content.
   */
  note?: ReactNode;
  /**
   * Placed straight into the column, which puts its gap between them.
   */
  children: ReactNode;
}

export const FormPage = ({ mark, title, note, children }: FormPageProps) => (
  <GradientPage>
    <View style={styles.column}>
      <View style={styles.mark}>{mark ?? <AppLogo style={styles.logo} />}</View>
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
      {!!note && <Text style={styles.note}>{note}</Text>}
      {children}
    </View>
  </GradientPage>
);

const styles = StyleSheet.create({
  column: { width: normalize(680), gap: normalizeHeight(24) },
  mark: { alignSelf: 'center' },
  logo: { width: normalize(200), height: normalizeHeight(80) },
  title: {
    ...typography.title,
    textAlign: 'center',
  },
  note: {
    ...typography.hint,
    color: colors.textSoft,
    lineHeight: textSizes.small * 1.4,
    textAlign: 'center',
  },
});
