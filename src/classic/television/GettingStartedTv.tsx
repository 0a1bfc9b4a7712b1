/*
 * Introduces the app with slides that turn by themselves or with the left and right keys.
 * `useSlides` owns the index and the opacity; each change of the index starts a new fade, and the
 * end of a fade changes the index. The button ends the introduction and resets the stack.
 */
import { Image } from 'expo-image';
import { useEffect, useState } from 'react';
import { Animated, StyleSheet, Text, View } from 'react-native';
import { imageAssets } from '#/assets/images';
import { colors, normalize, normalizeHeight, textSizes, typography } from '#/components';
import { edge } from '#/components/television/sizes';
import { GETTING_STARTED_DATA } from '#/constants/gettingStarted';
import { AsyncStorageKey } from '#/constants/storageKeys';
import { useText } from '#/localisation';
import { ResetStack } from '#/navigation/navigationRef';
import { routeNames } from '#/navigation/routes';
import { hasNativeDriver } from '#/platform/motion';
import { useReducedMotion } from '#/platform/reducedMotion';
import { LocalStorageService } from '#/platform/storage';
import { store } from '#/store';
import { selectIsSignedIn } from '#/store/selectors';
import { GradientPage, TvButton, useRemote } from './kit';

/**
 * The order has to match `GETTING_STARTED_DATA`, because one index selects both the picture and
 * the texts.
 */
const pictures = [imageAssets.INTRO_FIRST, imageAssets.INTRO_SEC, imageAssets.INTRO_THIRD];
const count = pictures.length;

/** Milliseconds for fading a slide in, and the same again for fading it out. */
const FADE_TIME = 5000;

/** Shows the next slide when the current one has faded out. */
function useSlides() {
  const [current, setCurrent] = useState(0);
  // One value for the life of the page. The initialiser keeps renders from creating another, which
  // would restart the fade.
  const [presence] = useState(() => new Animated.Value(0));
  // Adding `count` keeps the index from going below zero: from slide 0 a step of -1 gives (0 - 1 +
  // 3) % 3 = 2, where -1 % 3 would be -1 and match no picture. Forward from 2 it is (2 + 1 + 3) %
  // 3 = 0.
  const move = (step: number) => setCurrent((index) => (index + step + count) % count);

  useRemote(({ key }) => {
    if (key === 'right') move(1);
    if (key === 'left') move(-1);
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: every change of `current` restarts the animation
  useEffect(() => {
    const fade = (toValue: number) =>
      Animated.timing(presence, { toValue, duration: FADE_TIME, useNativeDriver: hasNativeDriver });
    // A slide lasts 5000 + 5000 milliseconds, ten seconds in all. The value is back at 0 at the
    // end, so the next picture begins unseen.
    const turn = Animated.sequence([fade(1), fade(0)]);
    // A stopped animation reports `finished` as false. Without this check a key press would move
    // twice, once by the key and once by the fade that it cut short.
    turn.start(({ finished }) => finished && move(1));
    // Also runs when the page goes away, so no slide is turned after that.
    return () => turn.stop();
  }, [current, presence]);

  return { current, presence };
}

/**
 * Runs outside of rendering, so the store is read directly, with the state at the moment of the
 * press. Signed-in viewers go to the home screen, others to the sign-in page.
 */
function start() {
  LocalStorageService.setItem(AsyncStorageKey.IS_FIRST_LOAD, true);
  ResetStack(selectIsSignedIn(store.getState()) ? routeNames.HOME_SCREEN : routeNames.MIVOLOGIN);
}

export function GettingStartedTv() {
  const text = useText();
  // With reduced motion the picture stays fully visible, but the fade still runs underneath,
  // because its end is what turns the slides.
  const isStill = useReducedMotion();
  const { current, presence } = useSlides();
  // The index is bounded by the number of pictures, not of texts, hence the fallback to the first
  // entry. The dots compare `id` with the index, so the ids have to count from 0.
  const { heading, subHeading } = GETTING_STARTED_DATA[current] ?? GETTING_STARTED_DATA[0];

  return (
    <GradientPage>
      <View style={styles.page}>
        <View style={styles.words}>
          <Image source={imageAssets.QTLOGO} contentFit="contain" style={styles.logo} />
          <Text role="heading" style={styles.heading}>
            {text(heading)}
          </Text>
          <Text style={styles.text}>{text(subHeading)}</Text>
          <View style={styles.dots}>
            {GETTING_STARTED_DATA.map(({ id }) => (
              <View key={id} style={[styles.dot, id === current && styles.currentDot]} />
            ))}
          </View>
          <TvButton buttonText={text('get_entertained')} onPress={start} style={styles.button} />
        </View>
        <Animated.View style={[styles.picture, !isStill && { opacity: presence }]}>
          <Image source={pictures[current]} contentFit="contain" style={styles.fill} />
        </Animated.View>
      </View>
    </GradientPage>
  );
}

/**
 * The words have a fixed width and the picture takes what is left. `currentDot` comes after `dot`
 * in the style list, so its width of 40 wins over 14.
 */
const styles = StyleSheet.create({
  page: {
    ...StyleSheet.absoluteFill,
    flexDirection: 'row',
    gap: normalize(80),
    paddingVertical: edge.y,
    paddingHorizontal: edge.x,
  },
  words: { width: normalize(620), alignItems: 'center', justifyContent: 'center' },
  logo: { width: normalize(150), height: normalize(150) },
  heading: {
    ...typography.title,
    marginTop: normalizeHeight(40),
    fontSize: textSizes.hero,
    textAlign: 'center',
  },
  text: {
    ...typography.body,
    // A fixed height, so that the button doesn't move when the next slide has a longer text.
    height: normalizeHeight(200),
    marginTop: normalizeHeight(24),
    lineHeight: textSizes.regular * 1.35,
    textAlign: 'center',
  },
  dots: { flexDirection: 'row', gap: normalize(8) },
  dot: {
    width: normalize(14),
    height: normalize(14),
    borderRadius: normalize(7),
    backgroundColor: colors.light,
  },
  currentDot: { width: normalize(40) },
  button: { alignSelf: 'stretch', marginTop: normalizeHeight(40) },
  picture: { flex: 1 },
  fill: { flex: 1 },
});
