import { type ReactNode, useEffect, useRef, useState } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ScrollView,
  StyleSheet,
  View,
} from 'react-native';
import { SidewaysScroll } from '#/platform/sideways';
import { PaginationDot } from './PaginationDot';
import { useAutoplay } from './useAutoplay';

type CarouselProps<Item> = {
  items: Item[];
  width: number;
  height: number;
  /** Shows the next slide every `scrollingTime` seconds. */
  autoScroll?: boolean;
  scrollingTime?: number | string;
  /** Pass `tabIndex` on to the slide's button, so that the Tab key only reaches the visible slide. */
  renderSlide: (item: Item, tabIndex: 0 | -1) => ReactNode;
  /** Drawn over the slides; doesn't scroll with them. */
  renderOverlay?: (current: Item) => ReactNode;
};

/** For the copies of slides that let the carousel loop: screen readers and the Tab key skip them. */
const visualOnly = { 'aria-hidden': true, inert: true };

/** react-native-web doesn't report the end of a scroll, so the carousel waits for a pause of this many milliseconds. */
const PAUSE = 120;

/**
 * To loop, the carousel has a copy of the last slide before the first one, and a copy of the first slide after the
 * last. When a scroll ends on a copy, the carousel jumps to the original slide.
 */
export function Carousel<Item>({
  items,
  width,
  height,
  autoScroll = false,
  scrollingTime,
  renderSlide,
  renderOverlay,
}: CarouselProps<Item>) {
  const turns = items.length > 1;
  const slides = turns ? [...items.slice(-1), ...items, ...items.slice(0, 1)] : items;
  const firstSlide = turns ? 1 : 0;
  const [slide, setSlide] = useState(firstSlide);
  const [isTouched, setTouched] = useState(false);
  const view = useRef<View>(null);
  const scrollView = useRef<ScrollView>(null);
  const pause = useRef<ReturnType<typeof setTimeout>>(undefined);
  const index = (slide - firstSlide + items.length) % items.length;
  const current = items[index];
  const isCopy = (at: number) => at < firstSlide || at >= firstSlide + items.length;

  const goTo = (next: number, animated: boolean) =>
    scrollView.current?.scrollTo({ x: next * width, animated });

  useEffect(() => () => clearTimeout(pause.current), []);

  const handleScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { x } = nativeEvent.contentOffset;
    const reached = Math.round(x / width);
    setSlide(reached);
    clearTimeout(pause.current);
    const isAligned = Math.abs(x - reached * width) < 1;
    if (isAligned && isCopy(reached)) {
      const original = reached < firstSlide ? reached + items.length : reached - items.length;
      pause.current = setTimeout(() => goTo(original, false), PAUSE);
    }
  };

  useAutoplay({
    enabled: autoScroll && turns && !isTouched,
    seconds: scrollingTime,
    view,
    turn: () => goTo(slide + 1, true),
  });

  return (
    <View
      ref={view}
      style={{ width, height }}
      onTouchStart={() => setTouched(true)}
      onTouchEnd={() => setTouched(false)}
      onTouchCancel={() => setTouched(false)}
    >
      <SidewaysScroll
        ref={scrollView}
        pagingEnabled
        scrollEnabled={turns}
        onScroll={handleScroll}
        scrollEventThrottle={16}
        contentOffset={{ x: firstSlide * width, y: 0 }}
      >
        {slides.map((item, at) => (
          // To save memory, only the current slide and its neighbours are rendered.
          // biome-ignore lint/suspicious/noArrayIndexKey: slides keep their order
          <View key={at} style={{ width, height }} {...(isCopy(at) && visualOnly)}>
            {Math.abs(at - slide) <= 1 && renderSlide(item, at === slide ? 0 : -1)}
          </View>
        ))}
      </SidewaysScroll>
      <View style={styles.overlay}>
        {current && renderOverlay?.(current)}
        <PaginationDot
          contents={items}
          currentIndex={index}
          onSelect={(next) => goTo(next + firstSlide, true)}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  overlay: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    alignItems: 'center',
    pointerEvents: 'box-none',
  },
});
