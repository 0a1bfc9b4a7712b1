import { useImperativeHandle, useLayoutEffect, useRef } from 'react';
import { ScrollView, type ScrollViewProps, StyleSheet, type ViewStyle } from 'react-native';
import { mouseRow, scrollFreely } from './mouse.web';
import type { SidewaysScrollProps } from './types';

// CSS properties that are missing from React Native's types.
export const { snapping, snapPoint } = StyleSheet.create({
  snapping: { scrollSnapType: 'x mandatory' } as ViewStyle,
  // WebKit scrolls to an arbitrary place if the snap points have no height, as in a guide whose channels are loading.
  snapPoint: { scrollSnapAlign: 'start', minHeight: 1 } as ViewStyle,
});

/**
 * While a page is hidden, browsers report the scroll position of its rows as 0 and can't scroll them. So this component
 * remembers the position, and restores it when the page is shown.
 */
export function SidewaysScroll({
  contentOffset,
  snapWidth,
  hasArrows = true,
  onScroll,
  style,
  ref,
  ...rest
}: SidewaysScrollProps) {
  const view = useRef<ScrollView>(null);
  const start = contentOffset?.x ?? 0;
  const place = useRef(start);

  useImperativeHandle(ref, () => {
    const row = view.current as ScrollView;
    const scrollTo = row.scrollTo.bind(row);
    return Object.assign(row, {
      scrollTo(aim: { x?: number; animated?: boolean }) {
        place.current = aim.x ?? 0;
        scrollFreely(row as unknown as HTMLElement);
        scrollTo(aim);
      },
    });
  }, []);

  useLayoutEffect(() => {
    const row = view.current as unknown as HTMLElement;
    place.current = start;
    row.scrollLeft = start;
    let isHidden = row.clientWidth === 0;
    const observer = new ResizeObserver(() => {
      if (isHidden) row.scrollLeft = place.current;
      isHidden = row.clientWidth === 0;
    });
    observer.observe(row);
    return () => observer.disconnect();
  }, [start]);

  const handleScroll: ScrollViewProps['onScroll'] = (event) => {
    const { contentOffset: reached, layoutMeasurement } = event.nativeEvent;
    if (layoutMeasurement.width === 0) return;
    place.current = reached.x;
    onScroll?.(event);
  };

  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={100}
      {...rest}
      {...mouseRow(hasArrows)}
      // Otherwise Firefox also stops at the row itself when the user moves through its items with the Tab key.
      tabIndex={-1}
      style={[style, !!snapWidth && snapping]}
      ref={view}
      onScroll={handleScroll}
    />
  );
}
