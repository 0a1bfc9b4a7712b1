/*
 * Renders `PlayerView` around an engine from `createVodPlayer` and checks how it reacts to
 * locking, casting, advertisements and a stopped player. `open` builds the engine and the view,
 * and the tests then change `control$` or report a lock status through `tellLock`. The fake lock
 * and watermark services are attached once and shared by the tests.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { NoInternet } from '#/components';
import { renderInApp } from '#/components/renderInApp';
import { attachLockDetection } from '#/platform/screenLock';
import { attachWatermarkService } from '#/platform/watermark';
import { createVodPlayer } from './onDemand/vodPlayer';
import { PlayerView } from './PlayerView';
import type { ShellProps } from './types';

jest.mock('#/platform/video', () => ({ VideoPlayer: () => null }));
jest.mock('#/platform/deviceLevels', () => ({}));

let tellLock: (event: { newPhoneStatus: string }) => void;
attachLockDetection({
  start(onChange) {
    tellLock = onChange;
    return () => {};
  },
});
const watermark = {
  QuickMarkView: ({ config }: { config: { token: string } }) => <Text>{config.token}</Text>,
  pauseQuickMark: jest.fn(),
  resumeQuickMark: jest.fn(),
};
attachWatermarkService(watermark);

const source = { uri: 'film.mpd', type: 'mpd', drm: { authorization: 'proof' } } as const;

function open(waterMarking: boolean, shell: Partial<ShellProps> = {}) {
  const onLeave = jest.fn();
  const engine = createVodPlayer({ contentId: 'm1', contentType: 'movies', onLeave });
  const { control$ } = engine.operations;
  control$.set('playerState', 'PLAYING');
  // The empty `start` replaces the engine's own, which the view would call as it mounts, so
  // playback state comes from the test.
  const view = (
    <PlayerView
      engine={{ ...engine, start() {} }}
      metaData={{ genre: [], waterMarking }}
      source={source}
      {...shell}
    />
  );
  return { control$, stage: engine.stage, onLeave, close: renderInApp(view).unmount };
}

test('locking the device pauses playback, unless a cast receiver plays', () => {
  const { control$, close } = open(true);
  const lock = (newPhoneStatus: string) => {
    act(() => tellLock({ newPhoneStatus }));
    return control$.get('isPaused');
  };
  // `UNKNOWN` after `LOCKED` keeps playback paused and isn't a second lock, so the three events
  // pause and resume the watermark once each.
  expect(['LOCKED', 'UNKNOWN', 'UNLOCKED'].map(lock)).toEqual([true, true, false]);
  expect(watermark.pauseQuickMark).toHaveBeenCalledTimes(1);
  expect(watermark.resumeQuickMark).toHaveBeenCalledTimes(1);
  // With a receiver connected, `isLockedAway` is false whatever the lock status is.
  act(() => control$.set('googleCastConnected', true));
  expect(lock('LOCKED')).toBe(false);
  close();
});

test.each([true, false])('a watermark is shown if the title wants one (%s)', (waterMarking) => {
  const { control$, close } = open(waterMarking);
  expect(!!screen.queryByText('proof')).toBe(waterMarking);
  // `STOP` removes the video together with its watermark, so the token is gone in both cases.
  act(() => control$.set('playerState', 'STOP'));
  expect(screen.queryByText('proof')).toBeNull();
  close();
});

test.each([
  ['in the stream', { adId: 'a', startTime: 0, endTime: 15, totalAdDuration: 15 }],
  ['played by the video view', undefined],
])('the back button works during an advertisement %s', (_, serverAd) => {
  const { stage, onLeave, close } = open(false, { isAdPlaying: true, serverAd });
  act(stage.uncover);
  fireEvent.press(screen.getByRole('button', { name: 'Back' }));
  expect(onLeave).toHaveBeenCalledTimes(1);
  close();
});

test('the offline notice is hidden while a player is open', () => {
  const notice = renderInApp(<NoInternet isVisible={false} />);
  expect(notice.queryByRole('heading')).toBeOnTheScreen();
  // The two trees are rendered separately. The notice learns of the player through
  // `holdPlayerOpen`, which `PlayerView` runs as it mounts.
  open(false);
  expect(notice.queryByRole('heading')).toBeNull();
});
