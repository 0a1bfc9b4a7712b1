import { useEffect, useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { watchForHaste } from '../hastyPress';

/**
 * The area outside a sheet or panel. A tap on it closes the sheet, but the second tap of a double tap that opened the
 * sheet is ignored. This is a `View`, because a button would take the keyboard focus away from the sheet.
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
