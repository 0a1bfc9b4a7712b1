/*
 * Lays a settings panel over the left part of a page and slides it in and out. The parent owns
 * `isOpen`; the drawer just asks to be closed through `onClose`. Each change of `isOpen` starts an
 * animation of `presence`, which drives both the shade's opacity and the panel's position, while
 * `isGone` keeps the dialog mounted until the closing slide has ended.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { Animated, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Button, COLORS, colors } from '#/components';
import { useText } from '#/localisation';
import { useAppNavigation } from '#/navigation/params';
import { useBack } from '#/platform/focus';
import { useIsOnTop } from '#/platform/focus/layers';
import { useKeys } from '#/platform/keys';
import { hasNativeDriver } from '#/platform/motion';
import { outOfReach } from '#/platform/outOfReach';
import { restorePageFocus } from '#/platform/pageFocus';

type SettingsDrawerProps = {
  isOpen: boolean;
  onClose: () => void;
  settings: ReactNode;
  /** The page behind the drawer. */
  children: ReactNode;
};

const SHARE_OF_WIDTH = 0.55;

/** For tablets and laptops. On phones the settings are a tab. */
export function SettingsDrawer({ isOpen, onClose, settings, children }: SettingsDrawerProps) {
  const text = useText();
  const navigation = useAppNavigation();
  const isOnTop = useIsOnTop();
  const width = useWindowDimensions().width * SHARE_OF_WIDTH;
  // Kept in state so that the same animated value survives every render and a slide can continue
  // from where the last one stopped.
  const [presence] = useState(() => new Animated.Value(0));
  const [isGone, setGone] = useState(true);

  useEffect(() => {
    if (isOpen) setGone(false);
    const slide = Animated.timing(presence, {
      toValue: isOpen ? 1 : 0,
      duration: 250,
      useNativeDriver: hasNativeDriver,
    });
    // `finished` is false if the cleanup below stopped the slide, so reopening the drawer halfway
    // through closing doesn't unmount the dialog.
    slide.start(({ finished }) => finished && setGone(!isOpen));
    return () => slide.stop();
  }, [isOpen, presence]);

  // The keyboard's focus returns to the button that opened the drawer.
  useEffect(() => {
    // `isGone` starts as true, so this also runs once when the component mounts, before the drawer
    // was ever open.
    if (isGone) restorePageFocus();
  }, [isGone]);

  const closeIfInFront = () => {
    // Focus and layer are read when the key is pressed, not while rendering. The result says
    // whether the drawer was closed by this press.
    if (!isOpen || !navigation.isFocused() || !isOnTop()) return false;
    onClose();
    return true;
  };
  useBack(closeIfInFront);
  useKeys((key) => key === 'Escape' && closeIfInFront());

  // In a window 1000 wide the panel is about 550 wide, and its offset goes from -550 through -275
  // halfway to 0.
  const translateX = presence.interpolate({ inputRange: [0, 1], outputRange: [-width, 0] });

  return (
    <View style={styles.fill}>
      <View {...outOfReach(isOpen)} style={styles.fill}>
        {children}
      </View>
      {!isGone && (
        <View
          role="dialog"
          aria-modal
          aria-label={text('settings')}
          style={StyleSheet.absoluteFill}
        >
          <Animated.View style={[StyleSheet.absoluteFill, { opacity: presence }]}>
            <Button
              preferredFocus
              aria-label={text('close')}
              onPress={onClose}
              activeOpacity={1}
              style={[styles.fill, styles.shade]}
            />
          </Animated.View>
          <Animated.View style={[styles.panel, { width, transform: [{ translateX }] }]}>
            {settings}
          </Animated.View>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  shade: { backgroundColor: colors.shade, outlineOffset: -2 },
  panel: { position: 'absolute', top: 0, bottom: 0, left: 0, backgroundColor: COLORS.COLOR_101519 },
});
