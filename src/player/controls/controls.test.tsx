/*
 * Tests the player controls the way users meet them: found by role and name, then pressed or
 * dragged, on fake timers. `renderOver` builds a player from the real control store, panels and
 * jumps, and replaces seeking, leaving and the overlay timer functions with mocks. The tests then
 * change `control$` or touch the screen, move the clock with `wait`, and compare the fields of
 * `control$`, the calls of the mocks and what is on the screen.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { AccessibilityInfo, Linking } from 'react-native';
import { renderInApp } from '#/components/renderInApp';
import type { EpgEvent } from '#/services/readers/channel';
import { createLiveControl, createOnDemandControl } from '../controlStore';
import { createPlayerEvents } from '../events';
import { featuresOf } from '../features';
import { createJumps } from '../jumps';
import { createOverlay } from '../overlay';
import { PlayerContext } from '../PlayerContext';
import { createPanels } from '../panels';
import type { Player } from '../types';
import { AdControl, BottomSection, MiddleSection, PlayerModal, SkipInfoOverlay } from '.';
import { JumpButton } from './JumpButton';
import { VolumeSlider } from './VolumeSlider';

jest.mock('#/platform/deviceLevels', () => {
  // Like some systems, this one doesn't report changes that the app itself has made.
  const level = {
    // Resolves asynchronously, so the volume tests await an empty `act` until the level of 0.6 has
    // arrived.
    read: async () => 0.6,
    set() {},
    onChange: () => () => {},
    takeOver: () => () => {},
  };
  return { brightness: level, volume: level };
});

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/**
 * Timers can set state, so the clock moves inside `act`, and the resulting renders are done when
 * this returns.
 */
const wait = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));

type Kind = Partial<Pick<Player, 'videoType' | 'errorCode' | 'currentPlayingEPGData'>>;

function renderOver(controls: ReactElement, changes: Kind = {}) {
  // One flag picks the store, the panels and the features together, so that a live test doesn't
  // get an on-demand store.
  const isLive = changes.videoType === 'live';
  const control$ = isLive ? createLiveControl() : createOnDemandControl();
  // Shared by the seek bar and `createJumps`, so one mock records the seeks of both.
  const seekTo = jest.fn();
  // The order matters: `changes` is spread last and so overrides the defaults above it.
  const player = {
    control$,
    ...createPanels(control$, createOverlay(control$), isLive),
    playerEvents: createPlayerEvents(),
    videoType: 'vod' as const,
    metaData: { title: 'Harbour Lights', contentId: 'm1', contentType: 'movies', genre: [] },
    playerFeatureConfig: featuresOf(isLive ? 'channel' : 'movies', 'landscape'),
    isLiveInPortrait: false,
    errorCode: '',
    seekTo,
    jump: createJumps(control$, seekTo).jump,
    tryAgain: jest.fn(),
    seekToLiveEdge: jest.fn(),
    onBackPress: jest.fn(),
    playNextEpisode: jest.fn(),
    setOverlayTimeoutShow: jest.fn(),
    clearOverlayTimer: jest.fn(),
    ...changes,
  };
  renderInApp(<PlayerContext value={player}>{controls}</PlayerContext>);
  return player;
}

/**
 * Drags a finger over a slider that is 200 points long and starts 50 points from the left and upper edge of the page.
 */
function drag(name: string, ...places: number[]) {
  const slider = screen.getByRole('adjustable', { name });
  // Page and local coordinates differ by 50 on both axes, so the same touch fits either direction.
  // Place 150 is 150 of 200 points along a horizontal slider, 0.75, but 50 of 200 from the bottom
  // of a vertical one, 0.25.
  const touch = (place: number) => ({
    nativeEvent: { pageX: 50 + place, pageY: 50 + place, locationX: place, locationY: place },
  });
  const [first = 0, ...others] = places;
  // The layout has to come first: the slider knows its length only from this event, and a vertical
  // one needs it to find its lower end when the touch begins.
  fireEvent(slider, 'layout', { nativeEvent: { layout: { width: 200, height: 200 } } });
  fireEvent(slider, 'responderGrant', touch(first));
  for (const place of others) fireEvent(slider, 'responderMove', touch(place));
  return {
    // `Slider` treats the release as a last move, so this repeats the final place instead of going
    // back to the first.
    release: () => fireEvent(slider, 'responderRelease', touch(places.at(-1) ?? first)),
    lose: () => fireEvent(slider, 'responderTerminate', touch(first)),
  };
}

function turnScreenReader(isOn: boolean) {
  // Plays the system's part by calling every listener registered so far for this event.
  // `addEventListener` has to be a mock, as the listeners are taken from its recorded calls.
  for (const [event, listener] of jest.mocked(AccessibilityInfo.addEventListener).mock.calls) {
    if (String(event) === 'screenReaderChanged') listener(isOn as never);
  }
}

test('the controls are hidden after a while, but not during a pause or with a screen reader', () => {
  const control$ = createOnDemandControl();
  const { visibility, setOverlayTimeoutShow } = createOverlay(control$);
  const isShownAfter = (milliseconds: number) => {
    wait(milliseconds);
    return visibility.get('isShown');
  };
  setOverlayTimeoutShow();
  expect(isShownAfter(3000)).toBe(false);
  control$.set('isPaused', true);
  expect(isShownAfter(60_000)).toBe(true);
  control$.set('isPaused', false);
  // The three seconds start anew when playback resumes: still visible after 2, hidden after 3.
  expect(isShownAfter(2000)).toBe(true);
  expect(isShownAfter(1000)).toBe(false);
  turnScreenReader(true);
  setOverlayTimeoutShow();
  expect(isShownAfter(60_000)).toBe(true);
  // Leaves the reader off, in case something still listens after this test.
  turnScreenReader(false);
});

describe('the seek bar', () => {
  const open = () => {
    const player = renderOver(<BottomSection />);
    // With 100 seconds on 200 points, each point is half a second, and seconds equal percentages.
    act(() => player.control$.assign({ duration: 100, currentTime: 20 }));
    return player;
  };

  // Only the last place counts: 150 gives 75 seconds and 120 gives 60. Places outside the track,
  // 400 and -30, are limited to the duration and to 0.
  test.each([
    ['a tap', [150], 75],
    ['a drag', [10, 60, 120], 60],
    ['a drag beyond the end', [150, 400], 100],
    ['a drag beyond the beginning', [150, -30], 0],
  ])('seeks once after %s', (_manner, places, position) => {
    const { seekTo } = open();
    const finger = drag('Position', ...places);
    expect(seekTo).not.toHaveBeenCalled();
    finger.release();
    expect(seekTo.mock.calls).toEqual([[position]]);
  });

  test('keeps its position when the system cancels the touch', () => {
    const { seekTo } = open();
    drag('Position', 150).lose();
    expect(seekTo).not.toHaveBeenCalled();
    // The slider reports percentages. 20 stands for the 20 seconds set in `open`, not for the 75
    // under the lost finger.
    expect(screen.getByRole('adjustable', { name: 'Position' })).toHaveAccessibilityValue({
      now: 20,
    });
  });

  test('does not show the old position during a seek', () => {
    const { control$, playerEvents } = open();
    const progress = (currentTime: number) =>
      act(() => playerEvents.emit('onProgress', { currentTime }));
    // From `updateSeekStatus` until `onSeek`, progress reports are held back. Otherwise the late
    // 21 would make the bar jump back from 80.
    act(() => {
      playerEvents.emit('updateSeekStatus');
      control$.set('currentTime', 80);
    });
    progress(21);
    expect(control$.get('currentTime')).toBe(80);
    act(() => playerEvents.emit('onSeek', { currentTime: 80 }));
    progress(80.5);
    expect(control$.get('currentTime')).toBe(80.5);
  });
});

test('the volume follows the finger, the maximum is at the top', async () => {
  const { control$ } = renderOver(<MiddleSection />);
  await act(async () => {});
  expect(control$.get('volume')).toBe(0.6);
  // The finger ends 50 points above the lower end, so the level is 50 / 200 = 0.25, already before
  // the release.
  const finger = drag('Volume', 100, 150);
  expect(control$.get('volume')).toBe(0.25);
  finger.release();
  expect(control$.get('volume')).toBe(0.25);
  // 20 points above the upper end would be 220 / 200 = 1.1, which is limited to 1.
  drag('Volume', -20).release();
  expect(control$.get('volume')).toBe(1);
});

test('a volume slider that ignores taps changes once the finger has moved', async () => {
  const { control$ } = renderOver(<VolumeSlider ignoresTaps />);
  await act(async () => {});
  // A way of 2 points is within the 6 that still count as a tap, while the next drag covers 50.
  drag('Volume', 150, 152).release();
  expect(control$.get('volume')).toBe(0.6);
  drag('Volume', 100, 150).release();
  expect(control$.get('volume')).toBe(0.25);
});

describe('jumps of 10 seconds', () => {
  const buttons = (
    <>
      <JumpButton side="backward" />
      <JumpButton side="forward" />
    </>
  );
  const press = (side: 'Back' | 'Forward') =>
    fireEvent.press(screen.getByRole('button', { name: `${side} 10 seconds` }));

  test('in quick succession add up to one seek from the current position, and show their sum', () => {
    const { control$, seekTo } = renderOver(buttons);
    act(() => control$.set('currentTime', 100));
    press('Back');
    wait(300);
    press('Back');
    wait(300);
    press('Back');
    expect(screen.getByText('30')).toBeOnTheScreen();
    // Playback goes on while the presses are collected. The seek counts from the position at the
    // time it happens: 101 - 30 = 71.
    act(() => control$.set('currentTime', 101));
    // Each press starts the 400 milliseconds again, so 399 after the third one there is still no
    // seek.
    wait(399);
    expect(seekTo).not.toHaveBeenCalled();
    wait(1);
    // A new sum begins after the seek. The mocked `seekTo` leaves the position at 101, hence 111
    // and not 81.
    press('Forward');
    wait(400);
    expect(seekTo.mock.calls).toEqual([[71], [111]]);
  });
});

test.each([
  ['Playback Speed', '1.5x', 'selectedPlaybackSpeed', { value: 1.5 }],
  ['Video Quality', '720P', 'selectedVideoTrack', { height: 720 }],
  ['Audio and subtitles', 'Kiswahili', 'selectedAudioTrack', { type: 'language', value: 'swa' }],
  ['Audio and subtitles', 'English with description', 'selectedAudioTrack', { index: 2 }],
  ['Audio and subtitles', 'Français', 'selectedTextTrack', { type: 'language', value: 'fra' }],
  ['Audio and subtitles', 'Off', 'selectedTextTrack', { type: 'language', value: 'none' }],
] as const)('the list "%s" applies "%s" at once and stays open', (list, choice, field, chosen) => {
  // The button that opens the list and the list itself belong to different components, so both are
  // rendered.
  const { control$ } = renderOver(
    <>
      <BottomSection />
      <PlayerModal />
    </>,
  );
  act(() =>
    control$.assign({
      audioTracks: [
        { index: 0, title: 'English', language: 'eng', type: 'language' },
        { index: 1, title: 'Kiswahili', language: 'swa', type: 'language' },
        { index: 2, title: 'English with description', language: 'eng', type: 'language' },
      ],
      textTracks: [
        { index: 9999, title: 'Off', language: 'none' },
        { index: 0, title: 'Français', language: 'fra' },
      ],
    }),
  );
  fireEvent.press(screen.getByRole('button', { name: list }));
  expect(control$.get('isPaused')).toBe(true);
  fireEvent.press(screen.getByRole('radio', { name: choice }));
  // Compares just the given fields. For the described English track that is the index, because its
  // language is the same as that of the first track.
  expect(control$.get(field)).toMatchObject(chosen);
  // `getByRole` fails on several matches, so this also proves that no other entry is checked.
  expect(screen.getByRole('radio', { checked: true })).toHaveAccessibleName(choice);

  fireEvent.press(screen.getByRole('button', { name: 'Close' }));
  expect(control$.get('selectedModal')).toBe('NONE');
  expect(control$.get('isPaused')).toBe(false);

  // A pause from before the list was opened must survive closing it. Only the pause made by
  // opening the list is undone.
  act(() => control$.set('isPaused', true));
  fireEvent.press(screen.getByRole('button', { name: list }));
  fireEvent.press(screen.getByRole('button', { name: 'Close' }));
  expect(control$.get('isPaused')).toBe(true);
});

test.each([
  ['PLAYBACK_ERROR', 'Retry', 'Back'],
  ['NETWORK_ERROR', 'Retry', 'Back'],
  ['ERROR', 'Retry', 'Back'],
  ['CONCURRENCY', undefined, 'Close'],
] as const)('the prompt %s offers "%s", and "%s" to leave', (prompt, retry, leave) => {
  const player = renderOver(<PlayerModal />, { errorCode: '4032' });
  act(() => player.control$.assign({ selectedModal: prompt, error: true }));
  expect(!!screen.queryByText('Error code: 4032')).toBe(prompt === 'PLAYBACK_ERROR');
  if (retry) fireEvent.press(screen.getByRole('button', { name: retry }));
  // `tryAgain` is a mock that changes nothing, so the prompt is still open after a retry and can
  // be left in the same run.
  expect(player.tryAgain).toHaveBeenCalledTimes(retry ? 1 : 0);
  fireEvent.press(screen.getByRole('button', { name: leave }));
  expect(player.onBackPress).toHaveBeenCalledTimes(1);
});

test('closing the report form after a failure brings back the error prompt', async () => {
  const { control$ } = renderOver(<PlayerModal />);
  act(() =>
    control$.assign({ selectedModal: 'PLAYBACK_ERROR', error: true, failure: 'PLAYBACK_ERROR' }),
  );
  // Prompt and form share the one field `selectedModal`, so the form displaces the prompt, and
  // closing it must restore the prompt instead of ending at `NONE`.
  fireEvent.press(screen.getByRole('button', { name: 'Report an issue' }));
  await act(async () => fireEvent.press(screen.getByRole('button', { name: 'Close' })));
  expect(control$.get('selectedModal')).toBe('PLAYBACK_ERROR');
});

test('a paused channel falls behind by three minutes at most, then playback continues live', () => {
  // The times are in milliseconds and 3600 seconds apart, so 10 seconds of pause leave 3590 of
  // 3600.
  const hour: EpgEvent = { eventStartUtc: 1_000_000, eventEndUtc: 4_600_000 };
  const { control$, seekToLiveEdge } = renderOver(<BottomSection />, {
    videoType: 'live',
    currentPlayingEPGData: hour,
  });
  act(() => control$.set('isPaused', true));
  wait(10_000);
  expect(control$.get('currentLiveProgress')).toBeCloseTo((3590 / 3600) * 100);
  wait(600_000);
  // 610 seconds have passed, but the distance stops growing at 180: 3600 - 180 = 3420, or 95
  // percent.
  expect(control$.get('currentLiveProgress')).toBeCloseTo((3420 / 3600) * 100);
  expect(seekToLiveEdge).not.toHaveBeenCalled();
  // Falling behind does not seek by itself. The jump to the live edge comes only when playback
  // resumes.
  act(() => control$.set('isPaused', false));
  expect(seekToLiveEdge).toHaveBeenCalledTimes(1);
  expect(control$.get('currentLiveProgress')).toBe(100);
});

describe('the credits of an episode', () => {
  const enter = () => {
    const player = renderOver(<SkipInfoOverlay />);
    act(() => player.control$.set('skipInfoMode', 'CREDIT'));
    return player;
  };

  test('start the next episode after a countdown, which begins again after a pause or a form', () => {
    const { control$, playNextEpisode, openPanel, closePanel } = enter();
    wait(5_000);
    act(() => control$.set('isPaused', true));
    wait(60_000);
    act(() => control$.set('isPaused', false));
    wait(5_000);
    act(() => openPanel('TROUBLESHOOT'));
    wait(60_000);
    act(closePanel);
    // Both interruptions came 5 seconds into a countdown. If it went on from there, it would end
    // well before this point. The checks at 9.8 and 10.2 seconds show that a full 10 seconds begin
    // again.
    wait(9_800);
    expect(playNextEpisode).not.toHaveBeenCalled();
    wait(400);
    expect(playNextEpisode).toHaveBeenCalledTimes(1);
  });

  test('play on after "Watch Credits"', () => {
    const { playNextEpisode } = enter();
    wait(5_000);
    fireEvent.press(screen.getByRole('button', { name: 'Watch Credits' }));
    // Twice the length of the countdown, to show that the answer has ended it and not just delayed
    // it.
    wait(20_000);
    expect(playNextEpisode).not.toHaveBeenCalled();
    expect(screen.queryByRole('button', { name: 'Next Episode' })).toBeNull();
  });
});

test('the still-watching prompt closes the player unless somebody answers', () => {
  const player = renderOver(<PlayerModal />);
  const ask = () => act(() => player.openPanel('INACTIVE_PLAYBACK'));
  ask();
  wait(60_000);
  fireEvent.press(screen.getByRole('button', { name: 'Continue watching' }));
  expect(player.control$.get('isPaused')).toBe(false);
  // Far longer than the two minutes after which an unanswered prompt leaves, so the answer must
  // have cancelled its timer.
  wait(300_000);
  expect(player.onBackPress).not.toHaveBeenCalled();
  ask();
  wait(120_000);
  expect(player.onBackPress).toHaveBeenCalledTimes(1);
});

test('an advertisement links to the advertiser, and keeps its controls while it is paused', async () => {
  const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
  const beaconUrls = ['https://advertiser.example/', 'https://counter.example/'];
  const ad = { adId: 'a', startTime: 30, endTime: 45, totalAdDuration: 15 };
  const { control$ } = renderOver(<AdControl ad={{ ...ad, clickThrough: { beaconUrls } }} />);
  act(() => control$.set('currentTime', 31));
  await act(async () => fireEvent.press(screen.getByRole('button', { name: 'Learn More' })));
  // Only the first address of the list may be opened by the press, not the second.
  expect(openURL.mock.calls).toEqual([['https://advertiser.example/']]);

  fireEvent.press(screen.getByRole('button', { name: 'Pause' }));
  // 0.2 seconds of the advertisement are left, and a minute of pause must not use them up. The
  // Play button can be found afterwards only if the controls are still there.
  act(() => control$.set('currentTime', 44.8));
  wait(60_000);
  fireEvent.press(screen.getByRole('button', { name: 'Play' }));
  // `currentTime` stays at 44.8 here, so it is the time that passes after Play that removes the
  // controls.
  wait(1000);
  expect(screen.queryByRole('button')).toBeNull();
});
