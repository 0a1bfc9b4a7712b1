/*
 * Draws the menu beside the page and handles the remote control while it is open. Whether it is
 * open is shared state in `sideMenu`; this component reads it and closes the menu, but doesn't
 * open it. Opening moves the focus to the current entry, and from there a press chooses a page,
 * the right key closes the menu and the back key asks whether to leave the app.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useEffect } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { cleverTapEvents, recordEvent } from '#/analytics';
import {
  AppLogo,
  COLORS,
  CommonModal,
  colors,
  FONTS,
  FocusableButton,
  normalize,
  normalizeHeight,
  TabIcon,
  typography,
  WINDOW_WIDTH,
} from '#/components';
import { useText } from '#/localisation';
import { useBack, useWayOut } from '#/platform/focus';
import { FocusGroup, focus, systemMayScroll, useRemote } from '#/platform/focus/remote';
import { outOfReach } from '#/platform/outOfReach';
import { exitApp } from '#/platform/system';
import type { MenuItem } from '#/store/types';
import { sideMenu } from '../parts/sideMenu';
import { edge, textSizes } from '../parts/sizes';

type SideMenuProps = {
  entries: MenuItem[];
  /**
   * Has to be an element of `entries`, because the selected entry is found by identity. Without
   * it, nothing is selected and opening the menu moves no focus.
   */
  current?: MenuItem;
  onChoose: (entry: MenuItem) => void;
};

/**
 * Shared by the buttons and the effect that focuses one of them, so the two can't disagree.
 */
const focusIdOf = ({ id }: MenuItem) => `menu-${id}`;

const confirmExit = () =>
  CommonModal.show({
    title: 'exit_confirmation',
    confirmButtonText: 'yes',
    // The event is recorded first, since nothing after `exitApp` can be relied on to run.
    onPressConfirm() {
      recordEvent(cleverTapEvents.APP_EXITS);
      CommonModal.hide();
      exitApp();
    },
    closeButtonText: 'not_now',
    focusesClose: true,
  });

/** While the menu is closed, it stays visible as a column of icons. */
export function SideMenu({ entries, current, onChoose }: SideMenuProps) {
  const isOpen = sideMenu.useIsOpen();
  const text = useText();

  // Has to wait for the render with `isOpen`, because the entries aren't focusable before it.
  useEffect(() => {
    if (isOpen && current) focus(focusIdOf(current));
  }, [isOpen, current]);

  // Returns `hideMenu` as the cleanup, so it runs on unmount and not on mount. Otherwise the
  // shared state would stay open after the menu is gone.
  useEffect(() => sideMenu.hideMenu, []);

  // The result tells whether the key was used. With the menu closed it is false, and the key goes
  // on to the handlers that were mounted earlier.
  useBack(() => {
    if (isOpen) confirmExit();
    return isOpen;
  });
  useWayOut(isOpen);
  // Keys arrive here while the menu is closed too, hence the test of `isOpen`.
  useRemote(({ key }) => {
    if (key === 'right' && isOpen) sideMenu.hideMenu();
  });

  // The gradient comes before the column and thus lies beneath it. It is solid black up to 18% of
  // the width and fully transparent from 75% on, so the names are readable and the page still
  // shows at the right.
  return (
    <>
      {isOpen && (
        <LinearGradient
          colors={[COLORS.COLOR_000000, COLORS.COLOR_000000CC, COLORS.COLOR_00000000]}
          locations={[0.18, 0.35, 0.75]}
          start={{ x: 0, y: 0 }}
          end={{ x: 1, y: 0 }}
          style={StyleSheet.absoluteFill}
        />
      )}
      <FocusGroup trap {...outOfReach(!isOpen)} style={styles.column}>
        <ScrollView
          role="menu"
          scrollEnabled={systemMayScroll}
          showsVerticalScrollIndicator={false}
          contentContainerStyle={styles.entries}
        >
          {entries.map((entry) => (
            <FocusableButton
              key={entry.id}
              role="menuitem"
              aria-label={text(entry.tabName)}
              focusId={focusIdOf(entry)}
              focusable={isOpen}
              selected={entry === current}
              onPress={() => {
                // Choosing the current entry again isn't filtered out: the menu closes, and
                // `onChoose` lets the parent mount the page afresh.
                sideMenu.hideMenu();
                onChoose(entry);
              }}
              style={styles.entry}
            >
              {({ focused, selected }) => (
                <>
                  <View
                    style={[styles.icon, selected && styles.current, focused && styles.focused]}
                  >
                    <TabIcon
                      item={entry}
                      size={normalize(34)}
                      color={focused ? colors.textOnLight : colors.text}
                    />
                  </View>
                  {isOpen && (
                    <Text numberOfLines={1} style={[styles.name, focused && styles.focusedName]}>
                      {text(entry.tabName)}
                    </Text>
                  )}
                </>
              )}
            </FocusableButton>
          ))}
        </ScrollView>
        <AppLogo style={styles.logo} />
      </FocusGroup>
    </>
  );
}

/**
 * The column is a third of the window wide even when only icons show. With `box-none` it takes no
 * touches itself, so they reach the page behind it, while its children still get theirs. The
 * radius of `icon` is half its side, which makes a circle.
 */
const styles = StyleSheet.create({
  column: {
    position: 'absolute',
    top: edge.y,
    bottom: edge.y,
    left: edge.x,
    width: WINDOW_WIDTH / 3,
    pointerEvents: 'box-none',
  },
  entries: { flexGrow: 1, justifyContent: 'center', gap: normalizeHeight(20) },
  entry: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: normalize(24),
  },
  icon: {
    width: normalize(64),
    height: normalize(64),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: normalize(32),
  },
  current: { backgroundColor: colors.surfaceHigh },
  focused: { backgroundColor: colors.light },
  name: {
    ...typography.hint,
    fontSize: textSizes.heading,
  },
  focusedName: { color: colors.text, fontFamily: FONTS.ROBOTO_BOLD },
  logo: { width: normalize(64), height: normalize(34), marginTop: normalizeHeight(20) },
});
