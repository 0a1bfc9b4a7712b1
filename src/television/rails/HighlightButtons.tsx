import { useEffect, useId, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { normalize, normalizeHeight, toggleFavourite } from '#/components';
import { useFavouriteFlags, useWatchHighlight } from '#/flows/highlights';
import { type Opener, openContent } from '#/flows/openContent';
import { signInFor } from '#/flows/signInFor';
import { useText } from '#/localisation';
import { useAppNavigation } from '#/navigation/params';
import { FocusGroup, useRemote } from '#/platform/focus/remote';
import { softly } from '#/platform/motion';
import { useReducedMotion } from '#/platform/reducedMotion';
import { isScreenReaderOn } from '#/platform/screenReader';
import type { RailItem } from '#/services/readers/railItem';
import { store, useAppSelector } from '#/store';
import { selectIsSignedIn } from '#/store/selectors';
import { debounce } from '#/utils/timing';
import { Action } from '../parts/Action';
import { sideMenu } from '../parts/sideMenu';
import { pageLeft } from '../parts/sizes';
import { useSpotlight } from './spotlight';

/**
 * Milliseconds without a key press until the next highlight is shown, except for viewers who prefer reduced motion or
 * use a screen reader: "Watch Now" must start the film that was read out.
 */
const TURN = 5000;

function addToMyList(item: RailItem, opener: Opener, onChange: () => void) {
  if (selectIsSignedIn(store.getState())) toggleFavourite(item).then(onChange);
  else signInFor({ favourite: item }, opener.fromScreen);
}

type HighlightButtonsProps = { items: RailItem[]; opener: Opener; onFavouritesChange: () => void };

/**
 * The buttons for the highlight that `SpotlightView` shows. Right on the last button and Left on the first one change the
 * highlight.
 */
export function HighlightButtons({ items, opener, onFavouritesChange }: HighlightButtonsProps) {
  const text = useText();
  const id = useId();
  const navigation = useAppNavigation();
  const spotlight = useSpotlight();
  const { item: lit } = spotlight.useValue();
  const { watch, busyItem } = useWatchHighlight((film) => openContent(film, opener));
  const isMenuOpen = sideMenu.useIsOpen();
  const [lastShown, setLastShown] = useState(0);
  // There may be fewer highlights when they are fetched again.
  const index = lastShown % items.length;
  const focusedButton = useRef('');
  const item = items[index] as RailItem;
  const isActive = items.some((one) => one === lit);
  const isFavourite = useAppSelector(({ home }) => !!home.favouritesStatusMap[item.id]);
  useFavouriteFlags(items);

  const former = useRef<RailItem[]>(undefined);
  // Shows the first highlight at once. Waiting for `onFocus` would leave the page empty while the side menu has the
  // focus. When the highlights are fetched again, a new one replaces the highlight that is shown.
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs only for new highlights
  useEffect(() => {
    if (!former.current || (lit && former.current.includes(lit))) spotlight.set(item);
    former.current = items;
  }, [items]);

  const show = (next: number) => {
    setLastShown(next);
    spotlight.set(items[next]);
  };

  const reducedMotion = useReducedMotion();
  const latestTurn = useRef(() => {});
  latestTurn.current = () => {
    if (reducedMotion || isScreenReaderOn()) return;
    if (focusedButton.current && navigation.isFocused()) show((index + 1) % items.length);
  };
  const [turnLater] = useState(() => debounce(() => latestTurn.current(), TURN));
  // biome-ignore lint/correctness/useExhaustiveDependencies: every change of `index` restarts the timer
  useEffect(() => {
    turnLater();
    return turnLater.cancel;
  }, [index, turnLater]);

  useRemote(
    // Every key press restarts the timer, so that the highlight doesn't change while the viewer moves between its
    // buttons.
    () => turnLater(),
    ({ key, moved }) => {
      if (moved || !isActive || isMenuOpen || !navigation.isFocused()) return false;
      if (key === 'right' && focusedButton.current === 'about') show((index + 1) % items.length);
      else if (key === 'left' && focusedButton.current === 'watch' && index > 0) show(index - 1);
      else return false;
      return true;
    },
  );

  const actionProps = (name: string) => ({
    focusId: `${id}-${name}`,
    accessibilityHint: item.title,
    onFocus: () => {
      focusedButton.current = name;
      spotlight.set(item);
      turnLater();
    },
    onBlur: () => {
      focusedButton.current = '';
    },
  });

  return (
    <FocusGroup remember style={[styles.actions, softly, !isActive && styles.hidden]}>
      <Action
        {...actionProps('watch')}
        icon="Play"
        label={text('watch')}
        loading={item === busyItem}
        onPress={() => watch(item)}
      />
      <Action
        {...actionProps('list')}
        icon="Heart"
        isFilled={isFavourite}
        label={text(isFavourite ? 'removed_from_list' : 'addToMyList')}
        onPress={() => addToMyList(item, opener, onFavouritesChange)}
      />
      <Action
        {...actionProps('about')}
        icon="Info"
        label={text('moreDetails')}
        onPress={() => openContent(item, opener)}
      />
    </FocusGroup>
  );
}

const styles = StyleSheet.create({
  actions: {
    position: 'absolute',
    top: normalizeHeight(400),
    left: pageLeft,
    flexDirection: 'row',
    gap: normalize(20),
  },
  hidden: { opacity: 0 },
});
