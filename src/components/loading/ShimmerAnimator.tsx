import { LinearGradient } from 'expo-linear-gradient';
import { type ReactNode, useEffect, useState } from 'react';
import { Animated, Easing, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { hasNativeDriver } from '#/platform/motion';
import { COLORS } from '../theme/themeTokens';

type ShimmerAnimatorProps = {
  /** Seconds of one sweep. */
  speed?: number;
  compWidth: number;
  compHeight: number;
  style?: StyleProp<ViewStyle>;
  /** The shapes of what is coming. */
  children?: ReactNode;
};

const band = [`${COLORS.COLOR_7600D2}00`, COLORS.COLOR_7600D2, `${COLORS.COLOR_7600D2}00`] as const;

/** Stands in for content that is on its way. One moving band serves all shapes, which keeps it cheap. */
export function ShimmerAnimator({
  speed = 1.5,
  compWidth,
  compHeight,
  style,
  children,
}: ShimmerAnimatorProps) {
  const [sweep] = useState(() => new Animated.Value(0));

  useEffect(() => {
    const motion = Animated.loop(
      Animated.timing(sweep, {
        toValue: 1,
        duration: speed * 1000,
        easing: Easing.linear,
        useNativeDriver: hasNativeDriver,
      }),
    );
    motion.start();
    return () => motion.stop();
  }, [sweep, speed]);

  const translateX = sweep.interpolate({
    inputRange: [0, 1],
    outputRange: [-compWidth, compWidth],
  });

  return (
    <View aria-hidden style={[styles.frame, { width: compWidth, height: compHeight }, style]}>
      {children}
      <Animated.View style={[StyleSheet.absoluteFill, { transform: [{ translateX }] }]}>
        <LinearGradient
          colors={band}
          start={{ x: 0, y: 0 }}
          end={{ x: 1, y: 0 }}
          style={StyleSheet.absoluteFill}
        />
      </Animated.View>
    </View>
  );
}

type RectangularCardProps = {
  width: number;
  height: number;
  positionX: number;
  positionY: number;
  radius: number;
};

function RectangularCard({ width, height, positionX, positionY, radius }: RectangularCardProps) {
  const place = { width, height, left: positionX, top: positionY, borderRadius: radius };
  return <View style={[styles.card, place]} />;
}

/** The shapes of a row of cards. */
export function shimmerCardList({
  numOfCards = 4,
  width = 240,
  height = 135,
  cardRadius = 6,
  separatorSpace = 10,
  initialXPosition = 0,
  initialYPosition = 60,
}) {
  return Array.from({ length: numOfCards }, (_, index) => {
    const positionX = initialXPosition + (width + separatorSpace) * index;
    return (
      <RectangularCard
        key={positionX}
        width={width}
        height={height}
        positionX={positionX}
        positionY={initialYPosition}
        radius={cardRadius}
      />
    );
  });
}

const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
  card: { position: 'absolute', backgroundColor: COLORS.COLOR_554E5E },
});
