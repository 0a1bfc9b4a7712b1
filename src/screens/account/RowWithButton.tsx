/*
 * Extends the shared account row with an optional button as its child. The props of the row itself
 * pass through untouched; only the three button props are taken out.
 */
import { StyleSheet, Text } from 'react-native';
import { Button, COLORS, normalize, textSizes, typography } from '#/components';
import { RowLine, type RowLineProps } from '#/components/rows/RowLine';

type RowWithButtonProps = RowLineProps & {
  /** The button's label. Without it the row has no button. */
  action?: string;
  onPress?: () => void;
  disabled?: boolean;
};

/**
 * An empty `action` also counts as none. The button's accessible name includes the row's label:
 * "Edit" on the row "Name" is announced as "Edit: Name", which tells apart buttons with the same
 * text.
 */
export function RowWithButton({ action, onPress, disabled, ...line }: RowWithButtonProps) {
  return (
    <RowLine {...line}>
      {!!action && (
        <Button
          aria-label={`${action}: ${line.label}`}
          onPress={onPress}
          disabled={disabled}
          style={[styles.action, disabled && styles.disabled]}
        >
          <Text style={styles.text}>{action}</Text>
        </Button>
      )}
    </RowLine>
  );
}

const styles = StyleSheet.create({
  action: {
    minHeight: normalize(42),
    minWidth: normalize(76),
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: normalize(14),
    borderWidth: 1,
    borderColor: COLORS.COLOR_FFFFFF66,
    borderRadius: normalize(21),
  },
  disabled: { opacity: 0.5 },
  text: {
    ...typography.label,
    fontSize: textSizes.small,
  },
});
