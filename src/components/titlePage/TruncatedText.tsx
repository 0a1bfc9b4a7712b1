import { type LayoutChangeEvent, StyleSheet, Text, type TextStyle, View } from 'react-native';

interface TruncatedTextProps {
  text: string;
  /** How many are shown until the text is open. */
  lines: number;
  isOpen: boolean;
  /** How many are shown then; without it, all. */
  openLines?: number;
  /** Learns whether the text is longer than that. */
  onMeasure: (isLong: boolean) => void;
  style: TextStyle & { lineHeight: number };
}

/** The first lines of a text, or more of it. Browsers don't tell its lines, so an unseen copy is measured. */
export function TruncatedText({
  text,
  lines,
  isOpen,
  openLines,
  onMeasure,
  style,
}: TruncatedTextProps) {
  const measure = ({ nativeEvent }: LayoutChangeEvent) =>
    onMeasure(nativeEvent.layout.height > (lines + 0.5) * style.lineHeight);
  return (
    <View>
      <Text numberOfLines={isOpen ? openLines : lines} style={style}>
        {text}
      </Text>
      <Text aria-hidden onLayout={measure} style={[style, styles.copy]}>
        {text}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  copy: { position: 'absolute', left: 0, right: 0, opacity: 0, pointerEvents: 'none' },
});
