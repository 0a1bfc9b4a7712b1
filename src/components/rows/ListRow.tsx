/*
 * Shows a setting as a pressable row with an arrow at its end. `RowLine` draws the content, and
 * the button around it handles the press.
 */
import { StyleSheet } from 'react-native';
import { Button } from '../buttons/Button';
import { Icon } from '../icons/Icon';
import { normalize } from '../theme/scaling';
import { colors } from '../theme/themeTokens';
import { RowLine, type RowLineProps } from './RowLine';

export function ListRow({ onPress, ...line }: RowLineProps & { onPress: () => void }) {
  return (
    <Button onPress={onPress} activeOpacity={0.5} style={styles.row}>
      <RowLine {...line} valueStyle={styles.value}>
        <Icon name="ChevronRight" size={normalize(20)} color={colors.textMuted} />
      </RowLine>
    </Button>
  );
}

/**
 * The negative offset keeps the outline inside the row, where `RowGroup` can't clip it.
 */
const styles = StyleSheet.create({
  row: { borderRadius: normalize(12), outlineOffset: -2 },
  value: { textTransform: 'capitalize' },
});
