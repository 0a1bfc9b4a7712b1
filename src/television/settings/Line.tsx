/*
 * Draws one row of a settings pane: an icon, a title with an optional detail below it, and an
 * optional action at the end. `renderContent` builds the same content for a plain view and for a
 * focusable button, and only the colour differs.
 */
import { StyleSheet, Text, View } from 'react-native';
import {
  COLORS,
  FONTS,
  FocusableButton,
  type FocusableButtonProps,
  Icon,
  type IconName,
  normalize,
  normalizeHeight,
} from '#/components';
import { textSizes } from '../parts/sizes';

/**
 * The picked props aren't named in the parameters of `Line`, so they collect in `rest` and reach
 * the button unchanged.
 */
type LineProps = Pick<FocusableButtonProps, 'focusId' | 'role' | 'aria-checked' | 'onPress'> & {
  icon?: IconName;
  title: string;
  detail?: string;
  /** Text at the end of the line that says what a press does. */
  action?: string;
};

/** A line without `onPress` can't get the focus. */
export function Line({ icon, title, detail, action, ...rest }: LineProps) {
  // The icon's box is there even without an icon, so titles line up in a list where only the
  // ticked line has one.
  const renderContent = (color: string) => (
    <>
      <View style={styles.icon}>{icon && <Icon name={icon} size={size} color={color} />}</View>
      <View style={styles.texts}>
        <Text numberOfLines={1} style={[styles.title, { color }]}>
          {title}
        </Text>
        {!!detail && <Text style={[styles.detail, { color }]}>{detail}</Text>}
      </View>
      {!!action && <Text style={[styles.title, { color }]}>{action}</Text>}
    </>
  );
  // The other props in `rest`, such as `focusId` and `role`, have no effect on this plain view.
  if (!rest.onPress) return <View style={styles.line}>{renderContent(COLORS.COLOR_F2F2F7)}</View>;
  // With the action "Remove" and the title "Bedroom", the label is "Remove: Bedroom".
  return (
    <FocusableButton
      aria-label={action ? `${action}: ${title}` : title}
      {...rest}
      style={styles.line}
      focusStyle={({ focused }) => focused && styles.focused}
    >
      {({ focused }) => renderContent(focused ? COLORS.COLOR_000000 : COLORS.COLOR_F2F2F7)}
    </FocusableButton>
  );
}

/**
 * Shared by the icon and its box, so that they keep the same width.
 */
const size = normalize(40);

const styles = StyleSheet.create({
  line: {
    minHeight: normalizeHeight(80),
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalize(24),
    paddingVertical: normalizeHeight(12),
    paddingHorizontal: normalize(24),
    borderRadius: normalize(10),
  },
  focused: { backgroundColor: COLORS.COLOR_F2F2F7 },
  icon: { width: size },
  texts: { flex: 1 },
  title: { fontFamily: FONTS.ROBOTO_BOLD, fontSize: textSizes.regular },
  detail: { fontFamily: FONTS.ROBOTO_REGULAR, fontSize: textSizes.small },
});
