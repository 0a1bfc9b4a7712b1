import { useEffect, useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { watchForHaste } from '../hastyPress';

/**
 * The area outside a sheet or panel, which a tap closes. The second tap of the double tap that opened it is ignored.
 * This is a `View`, not a button, so that the keyboard focus stays in the content, where Escape closes it.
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
