import { type ReactNode, useRef, useState } from 'react';
import { Animated, PanResponder, type StyleProp, type ViewStyle } from 'react-native';
import { hasNativeDriver } from '#/platform/motion';

/** Without this style, dragging the panel with a mouse would select its texts. */
const unmarkable = { userSelect: 'none' } as ViewStyle;

interface DraggablePanelProps {
  onClose?: () => void;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/**
 * Calls `onClose` when the panel is dragged down by at least two thirds of its height. After a shorter drag the panel
 * moves back.
 */
export function DraggablePanel({ onClose, style, children }: DraggablePanelProps) {
  const height = useRef(0);
  const close = useRef(onClose);
  close.current = onClose;
  const [offset] = useState(() => new Animated.Value(0));

  const [{ panHandlers }] = useState(() => {
    const springBack = () =>
      Animated.spring(offset, { toValue: 0, useNativeDriver: hasNativeDriver }).start();
    return PanResponder.create({
      onMoveShouldSetPanResponder: (_, { dx, dy }) =>
        !!close.current && dy > 8 && dy > Math.abs(dx),
      onPanResponderMove: (_, { dy }) => offset.setValue(Math.max(0, dy)),
      onPanResponderRelease: (_, { dy }) => {
        if (dy >= (height.current * 2) / 3) close.current?.();
        else springBack();
      },
      onPanResponderTerminate: springBack,
    });
  });

  return (
    <Animated.View
      {...panHandlers}
      onLayout={({ nativeEvent }) => {
        height.current = nativeEvent.layout.height;
      }}
      style={[style, unmarkable, { transform: [{ translateY: offset }] }]}
    >
      {children}
    </Animated.View>
  );
}
