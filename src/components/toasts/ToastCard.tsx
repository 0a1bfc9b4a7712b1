/*
 * Draws a toast as a box with an optional icon and up to two texts. The toast's `type` selects a
 * look from `toastConfig`, and a text appears only if it isn't empty and the look has a style for
 * it. The looks are put together once, when the module loads, from `bar`, `card` and a few shared
 * text styles, so they use the window width from the app's start.
 */
import { StyleSheet, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import platformFlags from '#/platform/flags';
import { Icon } from '../icons/Icon';
import type { IconName } from '../icons/shapes';
import { normalize, normalizeHeight, WINDOW_WIDTH } from '../theme/scaling';
import { COLORS, colors, FONTS, textSizes } from '../theme/themeTokens';
import type { ToastContent, ToastKind } from './toast';

type ToastLook = {
  /**
   * Applied after `styles.box`, so its values win over the common ones. On televisions
   * `styles.corner` comes last and replaces the width.
   */
  box: ViewStyle;
  icon?: IconName;
  /** A text without a style is not shown. */
  title?: TextStyle;
  message?: TextStyle;
};

export function ToastCard({ type, text1, text2 }: ToastContent) {
  const { box, icon, title, message } = toastConfig[type];
  return (
    <View style={[styles.box, box, isTV && styles.corner]}>
      {icon && <Icon name={icon} size={normalize(isTV ? 40 : 20)} />}
      <View style={styles.texts}>
        {!!(title && text1) && <Text style={title}>{text1}</Text>}
        {!!(message && text2) && <Text style={message}>{text2}</Text>}
      </View>
    </View>
  );
}

/**
 * Must stay above the looks, because `bar` reads it while the module loads. `ToastCard` reads it
 * only when it renders.
 */
const { isTV } = platformFlags;

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalize(10),
    paddingVertical: normalize(12),
    paddingHorizontal: normalize(16),
    borderRadius: normalize(3),
  },
  // Toasts on televisions are in the upper right corner. At this width they don't cover the heading of a page.
  corner: { width: normalize(700) },
  texts: { flex: 1, gap: normalize(4) },
});

/**
 * `width` is a share of the window: 0.75 of 390 is 292.5. The height is a minimum, so longer texts
 * can stretch the bar. Televisions double it before scaling, so 45 becomes 90, which is 45 again
 * on a screen 540 high.
 */
const bar = (width: number, height: number, backgroundColor: string): ViewStyle => ({
  width: WINDOW_WIDTH * width,
  minHeight: normalizeHeight(isTV ? 2 * height : height),
  paddingVertical: normalize(8),
  backgroundColor,
});

const message: TextStyle = {
  color: COLORS.COLOR_F2F2F7,
  fontFamily: FONTS.ROBOTO_REGULAR,
  fontSize: textSizes.small,
};
const title: TextStyle = { ...message, fontFamily: FONTS.ROBOTO_BOLD };
/** A heavier font, because thin letters are hard to read on green and red. */
const line: TextStyle = { ...message, color: colors.text, fontFamily: FONTS.ROBOTO_MEDIUM };
const centred: TextStyle = { ...line, textAlign: 'center' };

const green = colors.successGround;
const card: ViewStyle = {
  backgroundColor: COLORS.COLOR_091E38,
  borderWidth: 1,
  borderColor: COLORS.COLOR_FFFFFF99,
  borderRadius: normalize(8),
};
/**
 * Has no `title` style, so `text1` is not shown for the two kinds that share this look.
 */
const success: ToastLook = { box: bar(0.75, 45, green), icon: 'Check', message: line };

/**
 * The `Record` type makes the compiler demand a look for every `ToastKind`. The width of
 * `mivoToast` leaves a margin on narrow windows: at 390 on a phone it is the smaller of 390 - 33 =
 * 357 and 499.
 */
const toastConfig: Record<ToastKind, ToastLook> = {
  mivoToast: {
    box: { ...card, width: Math.min(WINDOW_WIDTH - normalize(32), normalize(480)) },
    title,
    message,
  },
  success,
  greenToastLive: success,
  error: {
    box: bar(0.75, 45, colors.dangerGround),
    icon: 'Alert',
    title: line,
    message: line,
  },
  offlineGreenToastMultiText: {
    box: bar(0.9, 60, green),
    icon: 'Check',
    title: centred,
    message: centred,
  },
  offlineRedToast: { box: bar(1, 40, colors.dangerGround), title: centred },
  grayToast: { box: bar(0.9, 60, COLORS.COLOR_313131), title, message },
  greenToastWithoutIcon: { box: bar(0.9, 60, green), title: line, message: line },
  /** Only shown on televisions. */
  loggedInToast: {
    box: {
      ...card,
      marginTop: normalize(36),
      padding: normalize(40),
      backgroundColor: COLORS.COLOR_1C062890,
    },
    title,
  },
};
