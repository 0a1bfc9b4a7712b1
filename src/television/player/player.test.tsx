/*
 * Tests two timed behaviours of the television player: the return to live after long pauses, and
 * the question to an idle viewer. `renderOver` supplies a player with real control state and
 * events but mocked actions, so the tests can count the calls. The clock is fake, and `wait` moves
 * it.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { renderInApp } from '#/components/renderInApp';
import { createLiveControl } from '#/player/controlStore';
import { createPlayerEvents } from '#/player/events';
import { PlayerContext } from '#/player/PlayerContext';
import type { Player } from '#/player/types';
import { BottomSectionLive } from './controls/BottomSectionLive';
import { InactivePlaybackPrompt } from './panels/InactivePlaybackPrompt';

jest.mock('#/platform/deviceKind', () => ({ deviceKind: 'tv', systemName: 'android' }));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/**
 * Advances one second per `act`, so that React renders between the ticks and timers set by a
 * render can run within the same wait.
 */
const wait = (seconds: number) => {
  for (let second = 0; second < seconds; second += 1) act(() => jest.advanceTimersByTime(1000));
};

/**
 * The programme began ten minutes ago and has twenty to go, which is where the `10:00` in the
 * first test comes from.
 */
function renderOver(part: ReactElement) {
  const player = {
    control$: createLiveControl(),
    playerEvents: createPlayerEvents(),
    videoType: 'live' as const,
    metaData: { title: 'Market Watch', genre: [] },
    currentPlayingEPGData: {
      eventStartUtc: Date.now() - 10 * 60_000,
      eventEndUtc: Date.now() + 20 * 60_000,
    },
    playerFeatureConfig: {},
    seekToLiveEdge: jest.fn(),
    closePanel: jest.fn(),
    onBackPress: jest.fn(),
  };
  renderInApp(<PlayerContext value={player as Partial<Player> as Player}>{part}</PlayerContext>);
  return player;
}

test('pauses of a live channel add up, and after three minutes playback returns to live', () => {
  const { control$, seekToLiveEdge } = renderOver(<BottomSectionLive />);
  const pauseFor = (seconds: number) => {
    act(() => control$.set('isPaused', true));
    wait(seconds);
    act(() => control$.set('isPaused', false));
  };
  const backToLive = () => screen.getByLabelText('Back to Live');
  expect(backToLive()).toBeDisabled();
  pauseFor(100);
  expect(backToLive()).toBeEnabled();
  // The programme is still where it was paused.
  expect(screen.getByText('10:00')).toBeOnTheScreen();
  expect(seekToLiveEdge).not.toHaveBeenCalled();
  // 100 + 80 = 180 seconds, which reaches the three minutes only if the first pause still counts.
  pauseFor(80);
  expect(seekToLiveEdge).toHaveBeenCalledTimes(1);
  expect(backToLive()).toBeDisabled();
});

test("the player closes once when the viewer doesn't answer whether they are still watching", () => {
  const { closePanel, onBackPress } = renderOver(<InactivePlaybackPrompt />);
  expect(screen.getByRole('heading')).toHaveTextContent('Are you still watching Market Watch?');
  expect(screen.getByText('Auto close after 02:00')).toBeOnTheScreen();
  // `closePanel` is a mock, so the prompt stays mounted and its countdown goes on. That lets the
  // same render also test the viewer who doesn't answer.
  fireEvent.press(screen.getByLabelText('Continue watching'));
  expect(closePanel).toHaveBeenCalledTimes(1);
  wait(120);
  expect(onBackPress).not.toHaveBeenCalled();
  // The extra ten seconds cover the end of the countdown and would also reveal a second call.
  wait(10);
  expect(onBackPress).toHaveBeenCalledTimes(1);
});
