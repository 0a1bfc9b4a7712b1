/*
 * Lays out the radio page from what `useRadio` returns. The microphone, the chips and the
 * programme strip all show the same `selected` station, and presses on the first two go back to
 * the hook, which owns playback. The page has three forms: loading or failed, empty, and the full
 * page.
 */
import { ScrollView, StyleSheet, Text } from 'react-native';
import {
  colors,
  FONTS,
  GradientWrapper,
  Loader,
  LoadFailure,
  NoDataPlaceHolder,
  normalize,
  textSizes,
  typography,
  useEffectiveHeaderHeight,
} from '#/components';
import { RADIO_HEADING } from '#/constants/radio';
import { useText } from '#/localisation';
import { Microphone } from './Microphone';
import { ProgrammeStrip } from './ProgrammeStrip';
import { StationChips } from './StationChips';
import { useRadio } from './useRadio';

export function RadioScreen() {
  const text = useText();
  const {
    stations,
    hasFailed,
    reload,
    selected,
    state,
    radioStationPressed,
    togglePlayback,
    sheet,
  } = useRadio();
  const barHeight = useEffectiveHeaderHeight();

  // Has to come before the check of `selected`, which is also missing while the stations load; in
  // the other order the viewer would see the empty page first.
  if (!stations) {
    return (
      <GradientWrapper>
        {hasFailed ? <LoadFailure isWholePage onRetry={reload} /> : <Loader overlay={false} />}
      </GradientWrapper>
    );
  }
  // `useRadio` falls back to the first station, so `selected` is missing here only if the list is
  // empty.
  if (!selected) return <NoDataPlaceHolder />;
  return (
    <GradientWrapper>
      <ScrollView
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[styles.content, { paddingTop: barHeight }]}
      >
        {/* Letters with spaces between them would be spelled out. The header bar has the heading for screen readers. */}
        <Text aria-hidden style={styles.heading}>
          {RADIO_HEADING}
        </Text>
        <Text style={styles.slogan}>{text('radio_slogan')}</Text>
        <Microphone station={selected} state={state} onPress={togglePlayback} />
        <StationChips stations={stations} selected={selected} onPress={radioStationPressed} />
        <ProgrammeStrip programmes={selected.channelDay} />
      </ScrollView>
      {sheet}
    </GradientWrapper>
  );
}

/**
 * In a high window `flexGrow` lets the content fill the page and spreads the parts evenly. In a
 * low one the content is higher than the window and scrolls.
 */
const styles = StyleSheet.create({
  content: { flexGrow: 1, justifyContent: 'space-evenly', paddingBottom: normalize(16) },
  heading: {
    ...typography.title,
    textAlign: 'center',
  },
  slogan: {
    marginTop: normalize(2),
    marginBottom: normalize(16),
    color: colors.textMuted,
    fontFamily: FONTS.ROBOTO_BOLD,
    fontSize: textSizes.small,
    textAlign: 'center',
  },
});
