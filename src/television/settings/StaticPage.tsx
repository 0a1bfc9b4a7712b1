import { useRef } from 'react';
import { ScrollView, StyleSheet, Text } from 'react-native';
import { COLORS, normalizeHeight, typography } from '#/components';
import { useRemote } from '#/platform/focus/remote';
import { paragraphsOf } from '#/utils/htmlText';
import { textSizes } from '../parts/sizes';

const STEP = normalizeHeight(300);

const steps: Record<string, number> = { up: -STEP, down: STEP };

/** Nothing in the text can take the focus, so the Up and Down keys scroll it directly. */
export function StaticPage({ html }: { html: string }) {
  const scrollView = useRef<ScrollView>(null);
  const { current: place } = useRef({ offset: 0, content: 0, view: 0 });

  useRemote(
    () => {},
    ({ key }) => {
      const step = steps[key];
      if (!step) return false;
      const last = Math.max(place.content - place.view, 0);
      place.offset = Math.min(Math.max(place.offset + step, 0), last);
      // Scrolls even if `offset` is already the end of the text: after quick presses, the animation can stop too early.
      scrollView.current?.scrollTo({ y: place.offset, animated: true });
      return true;
    },
  );

  return (
    <ScrollView
      ref={scrollView}
      role="article"
      onLayout={({ nativeEvent }) => {
        place.view = nativeEvent.layout.height;
      }}
      onContentSizeChange={(_, height) => {
        place.content = height;
      }}
      showsVerticalScrollIndicator={false}
    >
      {paragraphsOf(html).map(({ text, isHeading }, index) => (
        <Text
          // biome-ignore lint/suspicious/noArrayIndexKey: the order of the paragraphs never changes
          key={index}
          role={isHeading ? 'heading' : undefined}
          style={isHeading ? styles.heading : styles.text}
        >
          {text}
        </Text>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  heading: {
    ...typography.heading,
    marginTop: normalizeHeight(32),
    marginBottom: normalizeHeight(8),
    fontSize: textSizes.regular,
  },
  text: {
    ...typography.hint,
    marginBottom: normalizeHeight(16),
    color: COLORS.COLOR_F2F2F7CC,
    lineHeight: textSizes.small * 1.5,
  },
});
