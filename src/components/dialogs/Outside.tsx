import { useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

/** Ignores the second tap of the double tap that opened it, in milliseconds. */
const HASTE = 500;

/**
 * What lies beside a sheet or panel, and closes it. No button: the keyboard's way out is Escape, and the focus belongs
 * to the content.
 */
export function Outside({ onPress, style }: { onPress?: () => void; style: StyleProp<ViewStyle> }) {
  const [openedAt] = useState(Date.now);
  return (
    <View
      onStartShouldSetResponder={() => true}
      onResponderRelease={() => {
        if (Date.now() - openedAt > HASTE) onPress?.();
      }}
      style={style}
    />
  );
}
