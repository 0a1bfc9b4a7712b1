/*
 * Gives the sign-in steps their common card: a heading, an optional explanation and the step's own
 * content beneath. The title is also passed to `useAnnouncedHeading`, and the card has the form
 * role for password managers.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import {
  BorderBoxGradient,
  COLORS,
  colors,
  FONTS,
  IconButton,
  normalize,
  textSizes,
  typography,
} from '#/components';
import { useAnnouncedHeading } from '#/components/headers/useAnnouncedHeading';
import { useText } from '#/localisation';

interface StepCardProps {
  title: string;
  /**
   * Accepts nodes as well as strings, which lets `OtpScreen` set the recipient in bold within the
   * sentence.
   */
  info?: ReactNode;
  /**
   * The close button appears only if this is given, as `Login` does.
   */
  onClose?: () => void;
  children: ReactNode;
}

export function StepCard({ title, info, onClose, children }: StepCardProps) {
  const text = useText();
  useAnnouncedHeading(title);
  return (
    <BorderBoxGradient>
      {/* A form, so that password managers know which user name a password belongs to. */}
      <View role="form" style={styles.card}>
        <View style={styles.titleRow}>
          <Text role="heading" style={styles.title}>
            {title}
          </Text>
          {onClose && (
            <IconButton
              icon="Close"
              label={text('close')}
              color={colors.textMuted}
              onPress={onClose}
            />
          )}
        </View>
        {!!info && <Text style={styles.info}>{info}</Text>}
        {children}
      </View>
    </BorderBoxGradient>
  );
}

/**
 * The negative margin of `info` pulls it towards the title: of the card's gap of 20, 12 remain
 * before scaling.
 */
const styles = StyleSheet.create({
  card: { gap: normalize(20), paddingTop: normalize(24), paddingBottom: normalize(20) },
  titleRow: { flexDirection: 'row', alignItems: 'center', gap: normalize(16) },
  title: {
    flex: 1,
    color: COLORS.COLOR_FFFFFFE6,
    fontFamily: FONTS.ROBOTO_BOLD,
    fontSize: textSizes.title,
  },
  info: {
    ...typography.paragraph,
    marginTop: -normalize(8),
    color: colors.textMuted,
  },
});
