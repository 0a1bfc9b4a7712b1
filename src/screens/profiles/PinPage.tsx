import type { ReactNode } from 'react';
import { StyleSheet, Text } from 'react-native';
import { COLORS, FONTS, normalize, normalizeFont, ScrollPage } from '#/components';

type PinPageProps = {
  title: string;
  explanation: string;
  picture?: ReactNode;
  children: ReactNode;
};

/** The frame of the pages that take a PIN. */
export function PinPage({ title, explanation, picture, children }: PinPageProps) {
  return (
    <ScrollPage contentStyle={styles.content}>
      {picture}
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
      <Text style={styles.explanation}>{explanation}</Text>
      {children}
    </ScrollPage>
  );
}

const styles = StyleSheet.create({
  content: {
    alignItems: 'center',
    gap: normalize(16),
    paddingTop: normalize(24),
    paddingHorizontal: normalize(24),
  },
  title: {
    color: COLORS.COLOR_FFFFFF,
    fontFamily: FONTS.ROBOTO_BOLD,
    fontSize: normalizeFont(26),
    textAlign: 'center',
  },
  explanation: {
    color: COLORS.COLOR_FFFFFFCC,
    fontFamily: FONTS.ROBOTO_REGULAR,
    fontSize: normalizeFont(17),
    lineHeight: normalizeFont(25),
    textAlign: 'center',
  },
});
