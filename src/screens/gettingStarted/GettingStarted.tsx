/*
 * Shows introductory slides that are swiped sideways, with dots for the position and a button that
 * leads to the home screen. The scroll offset is the source of the position: it sets `current`,
 * and the dots are drawn from that. The button works from any slide, so the slides needn't be seen
 * to the end.
 */
import { useState } from 'react';
import { Image, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { imageAssets } from '#/assets/images';
import { COLORS, colors, normalize, RoundButton, textSizes, typography } from '#/components';
import { AsyncStorageKey } from '#/constants/storageKeys';
import { useText } from '#/localisation';
import { ResetStack } from '#/navigation/navigationRef';
import { routeNames } from '#/navigation/routes';
import { SidewaysScroll } from '#/platform/sideways';
import { LocalStorageService } from '#/platform/storage';

/**
 * `heading` is shown as it stands and is also the React key of both slide and dot, so it must be
 * unique. `text` is a key that is looked up in the localisation. A slide added here gets its dot
 * without further changes.
 */
const SLIDES = [
  { picture: imageAssets.INTRO_FIRST, heading: 'WATCH', text: 'discoverVastArrayContent' },
  { picture: imageAssets.INTRO_SEC, heading: 'STREAM', text: 'enjoyStunningVisuals' },
  { picture: imageAssets.INTRO_THIRD, heading: 'COLLECT', text: 'experienceEntertainmentAnytime' },
];

/**
 * The flag is written before the navigation is reset, and nothing waits for a result of the write.
 */
function start() {
  LocalStorageService.setItem(AsyncStorageKey.IS_FIRST_LOAD, true);
  ResetStack(routeNames.HOME_SCREEN);
}

export function GettingStarted() {
  const text = useText();
  // Each slide is exactly as wide as the window, so one page of scrolling is one slide, and
  // dividing the offset by `width` gives its index. With a width of 400, an offset of 190 rounds
  // to slide 0 and 250 to slide 1.
  const { width } = useWindowDimensions();
  const [current, setCurrent] = useState(0);

  return (
    <View style={styles.page}>
      <SidewaysScroll
        pagingEnabled
        scrollEventThrottle={100}
        onScroll={({ nativeEvent }) => setCurrent(Math.round(nativeEvent.contentOffset.x / width))}
      >
        {SLIDES.map((slide) => (
          <View key={slide.heading} style={[styles.slide, { width }]}>
            <Image source={slide.picture} style={styles.picture} resizeMode="contain" />
            <Text style={styles.heading}>{slide.heading}</Text>
            <Text style={styles.text}>{text(slide.text)}</Text>
          </View>
        ))}
      </SidewaysScroll>
      <View style={styles.dots}>
        {SLIDES.map((slide, index) => (
          <View key={slide.heading} style={[styles.dot, index === current && styles.currentDot]} />
        ))}
      </View>
      <RoundButton text={text('get_entertained')} onPress={start} style={styles.button} />
    </View>
  );
}

/**
 * The picture may shrink, which leaves room for the heading and the text in a low window.
 * `currentDot` comes later in the style list than `dot`, so its width of 24 replaces the 8.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.background },
  slide: { alignItems: 'center', justifyContent: 'center', padding: normalize(24) },
  picture: { width: '100%', flexShrink: 1, aspectRatio: 1 },
  heading: {
    ...typography.title,
    fontSize: textSizes.hero,
    letterSpacing: normalize(4),
    marginTop: normalize(24),
  },
  text: {
    ...typography.paragraph,
    color: colors.textMuted,
    textAlign: 'center',
    marginTop: normalize(12),
  },
  dots: { flexDirection: 'row', alignSelf: 'center', gap: normalize(8) },
  dot: {
    width: normalize(8),
    height: normalize(8),
    borderRadius: normalize(4),
    backgroundColor: COLORS.COLOR_FFFFFF4D,
  },
  currentDot: { width: normalize(24), backgroundColor: colors.light },
  button: { margin: normalize(24) },
});
