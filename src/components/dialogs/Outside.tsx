import { useEffect, useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { watchForHaste } from '../hastyPress';

/**
 * What lies beside a sheet or panel, and closes it; the second tap of the double tap that opened it doesn't. No button:
 * the keyboard's way out is Escape, and the focus belongs to the content.
 */
export function Outside({ onPress, style }: { onPress?: () => void; style: StyleProp<ViewStyle> }) {
  const [{ isHasty, noteChange }] = useState(() => watchForHaste(500));
  useEffect(noteChange, [noteChange]);
  return (
    <View
      onStartShouldSetResponder={() => true}
      onResponderRelease={() => {
        if (!isHasty()) onPress?.();
      }}
      style={style}
    />
  );
}
