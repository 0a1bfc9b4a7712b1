import { type LayoutChangeEvent, StyleSheet, Text, type TextStyle, View } from 'react-native';

interface TruncatedTextProps {
  text: string;
  /** Number of lines while the text is collapsed. */
  lines: number;
  isOpen: boolean;
  /** Number of lines while the text is expanded; all of them by default. */
  openLines?: number;
  /** `isLong` is true if the text has more lines than `lines`. */
  onMeasure: (isLong: boolean) => void;
  style: TextStyle & { lineHeight: number };
}

/** react-native-web can't tell how many lines a text has, so this component measures an invisible copy of the text. */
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
