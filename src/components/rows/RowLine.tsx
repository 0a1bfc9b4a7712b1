/*
 * Lays out the icon, the texts and the end of a row. It handles no presses itself, so `ListRow`
 * wraps it in a button.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, Text, type TextStyle, View } from 'react-native';
import { normalize } from '../theme/scaling';
import { colors, typography } from '../theme/themeTokens';

export type RowLineProps = {
  label: string;
  /** The current setting, shown below the label. */
  value?: string;
  icon?: ReactNode;
};

/** The children are placed at the end of the row. */
export function RowLine({
  label,
  value,
  icon,
  valueStyle,
  children,
}: RowLineProps & { valueStyle?: StyleProp<TextStyle>; children?: ReactNode }) {
  // `valueStyle` comes last, so it overrides the usual style of the value.
  return (
    <View style={styles.row}>
      {icon}
      <View style={styles.texts}>
        <Text style={styles.label}>{label}</Text>
        {!!value && <Text style={[styles.value, valueStyle]}>{value}</Text>}
      </View>
      {children}
    </View>
  );
}

/**
 * `flex: 1` gives the texts all the free width, which pushes the children to the end. The row has
 * a margin instead of padding, so its top border is as narrow as its content.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: normalize(60),
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalize(14),
    marginHorizontal: normalize(16),
    paddingVertical: normalize(10),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.lineStrong,
  },
  texts: { flex: 1, gap: normalize(4) },
  label: typography.label,
  value: typography.body,
});
