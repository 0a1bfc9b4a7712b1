import { useEffect, useId, useState } from 'react';
import { Animated, KeyboardAvoidingView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import platformFlags from '#/platform/flags';
import { hasNativeDriver } from '#/platform/motion';
import { sharedValue } from '#/utils/sharedValue';
import { edge } from '../television/sizes';
import { tabBarHeight } from '../theme/measures';
import { normalize } from '../theme/scaling';
import { ToastCard } from './ToastCard';
import { currentToast, type Toast } from './toast';

const { isTV } = platformFlags;

/**
 * The ids of all mounted `ToastHost` components. A dialog covers the app's own host, so every dialog has its own host.
 * Only the host that was mounted last shows the toast.
 */
const hosts = sharedValue<string[]>([]);

/**
 * Toasts appear at the bottom of pages, above the tabs and the keyboard, but at the top of dialogs. On televisions they
 * are always in the upper right corner.
 */
export function ToastHost({ isHigh = isTV }: { isHigh?: boolean }) {
  const id = useId();
  const { top, bottom } = useSafeAreaInsets();
  const toast = currentToast.useValue();
  const isOnTop = hosts.useValue().at(-1) === id;

  useEffect(() => {
    hosts.set([...hosts.get(), id]);
    return () => hosts.set(hosts.get().filter((host) => host !== id));
  }, [id]);

  return (
    <KeyboardAvoidingView behavior="padding" style={styles.layer}>
      <View
        style={[
          styles.place,
          isHigh
            ? { paddingTop: top + EDGE }
            : [styles.low, { paddingBottom: bottom + tabBarHeight + EDGE }],
          isTV && styles.corner,
        ]}
      >
        {toast && isOnTop && <PassingToast key={toast.id} toast={toast} isHigh={isHigh} />}
      </View>
    </KeyboardAvoidingView>
  );
}

const FADE_TIME = 200;
const EDGE = normalize(16);

function PassingToast({ toast, isHigh }: { toast: Toast; isHigh: boolean }) {
  const [presence] = useState(() => new Animated.Value(0));
  const { endsAt } = toast;

  useEffect(() => {
    const fade = (toValue: number) =>
      Animated.timing(presence, { toValue, duration: FADE_TIME, useNativeDriver: hasNativeDriver });
    // Less than the whole time if the toast has moved here because a dialog opened or closed.
    const left = Math.max(0, endsAt - Date.now());
    const passage = Animated.sequence([
      fade(1),
      Animated.delay(Math.max(0, left - 2 * FADE_TIME)),
      fade(0),
    ]);
    passage.start();
    const timer = setTimeout(() => currentToast.set(undefined), left);
    return () => {
      passage.stop();
      clearTimeout(timer);
    };
  }, [presence, endsAt]);

  const translateY = presence.interpolate({
    inputRange: [0, 1],
    outputRange: [isHigh ? -24 : 24, 0],
  });
  return (
    <Animated.View
      role="alert"
      aria-live="polite"
      style={{ opacity: presence, transform: [{ translateY }] }}
    >
      <ToastCard {...toast} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, pointerEvents: 'none', zIndex: 1 },
  place: { flex: 1, alignItems: 'center' },
  low: { justifyContent: 'flex-end' },
  corner: { alignItems: 'flex-end', paddingTop: edge.y, paddingRight: edge.x },
});
