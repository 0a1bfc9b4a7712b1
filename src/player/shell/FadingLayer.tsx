/*
 * Fades a layer that fills its parent in and out. `opacity` drives the motion, and `isGone` turns
 * true only when a fade-out is complete, so the children stay visible until then.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { hasNativeDriver } from '#/platform/motion';
import { outOfReach } from '#/platform/outOfReach';

type FadingLayerProps = {
  isShown: boolean;
  milliseconds: number;
  /** Keeps the children mounted and reachable by keyboard while the layer is hidden. */
  staysAlive?: boolean;
  children: ReactNode;
};

/** While the layer is hidden, touches reach the layers below it. */
export function FadingLayer({
  isShown,
  milliseconds,
  staysAlive = false,
  children,
}: FadingLayerProps) {
  const [opacity] = useState(() => new Animated.Value(isShown ? 1 : 0));
  const [isGone, setGone] = useState(!isShown);
  // Set while rendering, so that the children are mounted before the effect starts to fade them
  // in.
  if (isShown && isGone) setGone(false);

  useEffect(() => {
    const motion = Animated.timing(opacity, {
      toValue: isShown ? 1 : 0,
      duration: milliseconds,
      useNativeDriver: hasNativeDriver,
    });
    // A stopped motion reports `finished` as false, so a fade-out that is reversed halfway doesn't
    // remove the children.
    motion.start(({ finished }) => finished && setGone(!isShown));
    return () => motion.stop();
  }, [opacity, isShown, milliseconds]);

  return (
    <Animated.View
      {...outOfReach(!isShown && !staysAlive)}
      pointerEvents={isShown ? 'box-none' : 'none'}
      style={[StyleSheet.absoluteFill, { opacity }]}
    >
      {(staysAlive || !isGone) && children}
    </Animated.View>
  );
}
