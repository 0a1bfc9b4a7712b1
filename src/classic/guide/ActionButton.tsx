/*
 * Draws the guide's button for what a viewer can do with a programme: watch, resume, subscribe or
 * set a reminder. The `type` picks a title, an icon and colours, and is handed back to `onPress`,
 * so one handler can serve every case. While loading, the button is disabled and a spinner
 * replaces the icon and title.
 */
import { ActivityIndicator, StyleSheet, Text } from 'react-native';
import {
  Button,
  COLORS,
  colors,
  FONTS,
  Icon,
  type IconName,
  normalize,
  normalizeHeight,
  normalizeWidth,
  textSizes,
} from '#/components';
import { useText } from '#/localisation';

export const ACTION_BUTTON_TYPE = {
  PLAY: 'play',
  RESUME: 'resume',
  LOADING: 'loading',
  PURCHASE: 'purchase',
  UPCOMING: 'upcoming',
} as const;

/**
 * `title` is a key for `text`, not the words on the button: 'set_reminder' is shown as "Set
 * Reminder" in English.
 */
type Look = { title: string; icon: IconName; color: string; backgroundColor: string };

/**
 * Used for the title of `watch` and for the spinner, which appear on the same background.
 */
const DARK = '#36153C';
const watch: Look = {
  title: 'watch',
  icon: 'Play',
  color: DARK,
  backgroundColor: colors.success,
};

const looks: Record<string, Look> = {
  [ACTION_BUTTON_TYPE.RESUME]: { ...watch, title: 'resume' },
  [ACTION_BUTTON_TYPE.PURCHASE]: {
    title: 'subscribe',
    icon: 'Card',
    color: COLORS.COLOR_F2F2F7,
    backgroundColor: '#7600D2',
  },
  [ACTION_BUTTON_TYPE.UPCOMING]: {
    title: 'set_reminder',
    icon: 'Clock',
    color: '#370034',
    backgroundColor: colors.highlight,
  },
};

type ActionButtonProps = {
  /** One of `ACTION_BUTTON_TYPE`. */
  type?: string;
  onPress?: (type: string) => void;
};

export function ActionButton({ type = '', onPress }: ActionButtonProps) {
  const text = useText();
  const isLoading = type === ACTION_BUTTON_TYPE.LOADING;
  // PLAY and LOADING have no entry in `looks`, so they get `watch`, as do a missing and an unknown
  // type.
  const { title, icon, color, backgroundColor } = looks[type] ?? watch;
  return (
    <Button
      aria-busy={isLoading}
      disabled={isLoading}
      onPress={() => onPress?.(type)}
      style={[styles.button, { backgroundColor }]}
    >
      {isLoading ? (
        <ActivityIndicator size="small" color={DARK} />
      ) : (
        <>
          <Icon name={icon} size={normalize(16)} color={color} />
          <Text style={[styles.title, { color }]}>{text(title)}</Text>
        </>
      )}
    </Button>
  );
}

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: normalizeWidth(6),
    height: normalizeHeight(40),
    minWidth: normalizeWidth(113),
    paddingHorizontal: normalizeWidth(16),
    borderRadius: normalize(50),
  },
  title: { fontFamily: FONTS.ROBOTO_BOLD, fontSize: textSizes.regular },
});
