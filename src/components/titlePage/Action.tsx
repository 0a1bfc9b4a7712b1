import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import {
  Button,
  colors,
  Icon,
  type IconName,
  normalize,
  textSizes,
  typography,
} from '#/components';

export function ActionRow({ children }: { children: ReactNode }) {
  return <View style={styles.row}>{children}</View>;
}

interface ActionProps {
  icon: IconName;
  label: string;
  /** Whether the action is in effect. Only for actions that a second press undoes. */
  isOn?: boolean;
  onPress: () => void;
}

export function Action({ icon, label, isOn, onPress }: ActionProps) {
  return (
    <Button aria-label={label} aria-pressed={isOn} onPress={onPress} style={styles.action}>
      <View style={styles.circle}>
        <Icon name={icon} filled={isOn} size={normalize(20)} />
      </View>
      <Text numberOfLines={2} maxFontSizeMultiplier={1.3} style={styles.label}>
        {label}
      </Text>
    </Button>
  );
}

const circle = normalize(44);
const actionWidth = normalize(76);

const styles = StyleSheet.create({
  // Aligns the first circle with the left edge of the texts on the page.
  row: { flexShrink: 1, flexDirection: 'row', marginLeft: (circle - actionWidth) / 2 },
  action: {
    alignItems: 'center',
    gap: normalize(6),
    width: actionWidth,
    flexShrink: 1,
    // Keeps the first label away from the edge of the screen.
    paddingHorizontal: normalize(5),
  },
  circle: {
    width: circle,
    height: circle,
    borderRadius: circle / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.surface,
  },
  label: {
    ...typography.hint,
    fontSize: textSizes.tiny,
    color: colors.textSoft,
    textAlign: 'center',
  },
});
