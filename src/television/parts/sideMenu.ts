import { useEffect } from 'react';
import { useAppNavigation } from '#/navigation/params';
import { useBack } from '#/platform/focus';
import { focus, useRemote } from '#/platform/focus/remote';
import { sharedValue } from '#/utils/sharedValue';

const isOpen = sharedValue(false);

export const sideMenu = {
  showMenu: () => isOpen.set(true),
  hideMenu: () => isOpen.set(false),
  isOpen: isOpen.get,
  useIsOpen: isOpen.useValue,
};

/**
 * Opens the side menu with the back key, or with Left when the focus can't move further to the left. When the menu
 * closes, the page gets the focus back.
 */
export function useSideMenu(pageId: string) {
  const navigation = useAppNavigation();
  const isMenuOpen = sideMenu.useIsOpen();

  const openFromHere = () => {
    if (sideMenu.isOpen() || !navigation.isFocused()) return false;
    sideMenu.showMenu();
    return true;
  };
  useBack(openFromHere);
  useRemote(({ key, moved }) => {
    if (key === 'left' && !moved) openFromHere();
  });

  useEffect(() => {
    if (!isMenuOpen) focus(pageId);
  }, [isMenuOpen, pageId]);
}
