/*
 * Centres an icon on a round disc above a line of text. The disc and the icon take their measures
 * from one constant, so they keep their proportions when it changes.
 */
import { StyleSheet, View } from 'react-native';
import platformFlags from '#/platform/flags';
import { Icon } from '../icons/Icon';
import type { IconName } from '../icons/shapes';
import { AlertText } from '../texts/AlertText';
import { normalize } from '../theme/scaling';
import { colors, typography } from '../theme/themeTokens';

type EmptyNoteProps = { icon: IconName; text: string };

/** Shown in place of a list that has nothing in it, and read out by screen readers. */
export const EmptyNote = ({ icon, text }: EmptyNoteProps) => (
  <View style={styles.note}>
    <View style={styles.disc}>
      <Icon name={icon} size={0.45 * size} color={colors.textMuted} strokeWidth={1.5} />
    </View>
    <AlertText style={styles.text}>{text}</AlertText>
  </View>
);

const { isTV } = platformFlags;
/**
 * The disc's radius is half of this and the icon 0.45 of it: before scaling, 180 gives a radius of
 * 90 and an icon of 81, and 96 gives 48 and 43.2.
 */
const size = normalize(isTV ? 180 : 96);

const styles = StyleSheet.create({
  note: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: normalize(isTV ? 32 : 20),
    paddingHorizontal: normalize(32),
    paddingVertical: normalize(isTV ? 160 : 64),
  },
  disc: {
    width: size,
    height: size,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: size / 2,
    backgroundColor: colors.surface,
  },
  text: {
    ...(isTV ? typography.heading : typography.label),
    textAlign: 'center',
  },
});
