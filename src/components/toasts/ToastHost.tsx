import { useEffect, useId, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { hasNativeDriver } from '#/platform/motion';
import { sharedValue } from '../sharedValue';
import { normalizeHeight } from '../theme/scaling';
import { ToastCard } from './ToastCard';
import { currentToast, TOAST_TIME, type Toast } from './toast';

/** An open dialog covers the app's own host, so it brings one along; the last host shows the toast. */
const hosts = sharedValue<string[]>([]);

export function ToastHost() {
  const id = useId();
  const toast = currentToast.useValue();
  const isOnTop = hosts.useValue().at(-1) === id;

  useEffect(() => {
    hosts.set([...hosts.get(), id]);
    return () => hosts.set(hosts.get().filter((host) => host !== id));
  }, [id]);

  return toast && isOnTop ? <PassingToast key={toast.id} toast={toast} /> : null;
}

const FADE_TIME = 200;

function PassingToast({ toast }: { toast: Toast }) {
  const [presence] = useState(() => new Animated.Value(0));

  useEffect(() => {
    const fade = (toValue: number) =>
      Animated.timing(presence, { toValue, duration: FADE_TIME, useNativeDriver: hasNativeDriver });
    const passage = Animated.sequence([
      fade(1),
      Animated.delay(TOAST_TIME - 2 * FADE_TIME),
      fade(0),
    ]);
    passage.start();
    return () => passage.stop();
  }, [presence]);

  const translateY = presence.interpolate({ inputRange: [0, 1], outputRange: [-24, 0] });
  return (
    <Animated.View
      role="alert"
      aria-live="polite"
      style={[styles.place, { opacity: presence, transform: [{ translateY }] }]}
    >
      <ToastCard {...toast} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  place: {
    position: 'absolute',
    top: normalizeHeight(56),
    left: 0,
    right: 0,
    alignItems: 'center',
    pointerEvents: 'none',
    zIndex: 1,
  },
});
