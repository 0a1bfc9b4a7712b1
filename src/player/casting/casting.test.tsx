/*
 * Runs the button, the overlay and the option buttons against a fake cast service, with a real
 * on-demand player behind them. Changes travel both ways: `report` plays the part of the receiver
 * and changes `castState`, while writes to `control$` and seeks must reach the mocked client. The
 * service is attached once for all tests, so each test has to leave it disconnected for the next
 * one.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { renderInApp } from '#/components/renderInApp';
import { currentToast } from '#/components/toasts/toast';
import { attachCastService, type CastState } from '#/platform/casting';
import { OptionButtons } from '../controls/OptionButtons';
import { createVodPlayer } from '../onDemand/vodPlayer';
import { PlayerContext } from '../PlayerContext';
import { PlayerOverlayOnCast } from '../shell/PlayerOverlayOnCast';
import { TopSection } from '../shell/TopSection';
import { Casting } from './Casting';

const client = {
  loadMedia: jest.fn(),
  play: jest.fn(),
  pause: jest.fn(),
  stop: jest.fn(),
  seek: jest.fn(),
  setPlaybackRate: jest.fn(),
};
/**
 * Set when the service is started, so `report` works only after that.
 */
let tell: (changes: Partial<CastState>) => void;
const showReceivers = jest.fn();
attachCastService({
  start(onChange) {
    tell = onChange;
  },
  showReceivers,
  // Reports the disconnection through the same callback as any other change. After that
  // `followReceiver` finds no client, so ending twice can't call `stop` twice.
  endSession: () => tell({ client: undefined, mediaStatus: undefined, streamPosition: 0 }),
});
/**
 * `act` lets React render the change before the next line looks at the screen.
 */
const report = (changes: Partial<CastState>) => act(() => tell(changes));

/** Renders the button for receivers in a player that is 41.6 seconds into a film. */
function open() {
  // The mocks belong to the module, so calls from the previous test would otherwise count in this
  // one.
  jest.clearAllMocks();
  const onLeave = jest.fn();
  const engine = createVodPlayer({ contentId: 'm1', contentType: 'movies', onLeave });
  const { control$ } = engine.operations;
  // Has to come before a client is reported, because `loadMedia` takes its start time from
  // `currentTime`.
  control$.assign({ currentTime: 41.6, duration: 96, playerState: 'PLAYING' });
  const metaData = {
    title: 'Harbour Lights',
    posterUrl: 'poster.webp',
    genre: [],
    isLastEpisode: false,
    playbackUrl: { dash: { playready: 'film.mpd' } },
    drmCredentials: { drm: true, cdnToken: '?token', widevineLicenseServer: 'licence' },
  };
  // The engine keeps its own record of what is playing, apart from the player in the context. The
  // first test reads `startPosition` from it.
  engine.playing.set('metaData', metaData);
  const player = {
    ...engine.operations,
    metaData,
    playerFeatureConfig: { pinchZoomEnabled: true, nextEpisodeEnabled: true },
    isLiveInPortrait: false,
    errorCode: '',
  };
  const view = renderInApp(
    <PlayerContext value={player}>
      <TopSection>
        <Casting />
      </TopSection>
      <PlayerOverlayOnCast />
      <OptionButtons />
    </PlayerContext>,
  );
  const state = () => [control$.get('isPaused'), control$.get('currentTime')];
  // Unmounting comes first: it runs the cleanup of `followReceiver`, which stops a connected
  // receiver while the engine is still open.
  const close = () => {
    view.unmount();
    engine.close();
  };
  return { ...engine, control$, close, onLeave, state };
}

test('a receiver takes over playback and stays in sync with the player', () => {
  const { control$, operations, playing, onLeave, state, close } = open();
  const fillButton = () => screen.queryByRole('button', { name: 'Fill the screen' });
  const nextButton = () => screen.queryByRole('button', { name: 'Next Episode' });
  // Proves that both buttons exist before casting, so that their absence later means something.
  expect([fillButton(), nextButton()]).not.toContain(null);
  fireEvent.press(screen.getByRole('button', { name: 'Play on another screen' }));
  expect(showReceivers).toHaveBeenCalled();

  act(() => control$.set('skipInfoMode', 'CREDIT'));
  report({ client });
  screen.getByText('Connected with Chromecast');
  // Otherwise the next episode would replace the one that the receiver plays.
  expect(control$.get('skipInfoMode')).toBe('NONE');
  expect([fillButton(), nextButton()]).toEqual([null, null]);
  // The address is 'film.mpd' followed by '?token', and 41.6 seconds are rounded to 42.
  expect(client.loadMedia).toHaveBeenCalledWith({
    contentUrl: 'film.mpd?token',
    streamType: 'buffered',
    metadata: { type: 'movie', title: 'Harbour Lights', images: [{ url: 'poster.webp' }] },
    customData: { drm: 'widevine', isDrm: true, laURL: 'licence' },
    startTime: 42,
  });

  // A position of 0 is ignored, so a receiver that has only just started doesn't send the player
  // back to the beginning.
  report({ mediaStatus: 'playing', streamPosition: 0 });
  // 50.2 is rounded to 50. The pause came from the receiver, so it must not be sent back: the
  // status is already 'paused' when `isPaused` changes, and the two agree.
  report({ mediaStatus: 'paused', streamPosition: 50.2 });
  expect(state()).toEqual([true, 50]);
  expect(client.pause).not.toHaveBeenCalled();
  // Now they disagree, since the receiver still reports 'paused', and so `play` is sent.
  act(() => control$.set('isPaused', false));
  expect(client.play).toHaveBeenCalledTimes(1);

  act(() => operations.seekTo(70));
  expect(client.seek).toHaveBeenCalledWith(70);
  act(() => control$.set('selectedPlaybackSpeed', { title: '1.5x', value: 1.5, index: 1 }));
  expect(client.setPlaybackRate).toHaveBeenCalledWith(1.5);

  // The receiver vanishes without a last position, so `currentTime` keeps the 70 of the seek.
  report({ client: undefined, mediaStatus: undefined });
  expect(screen.queryByText('Connected with Chromecast')).toBeNull();
  // Playback on this device continues at the position of the receiver.
  expect(playing.get('metaData').startPosition).toBe(70);

  report({ client });
  expect(client.loadMedia).toHaveBeenLastCalledWith(expect.objectContaining({ startTime: 70 }));
  // Sets the position to the larger of 70 and the duration, 96, then ends the session, then leaves
  // the player.
  report({ mediaStatus: 'finished' });
  expect(client.stop).toHaveBeenCalledTimes(1);
  expect(onLeave).toHaveBeenCalledTimes(1);
  expect(control$.get('currentTime')).toBe(96);
  close();
});

test('closing the player stops the receiver', () => {
  const { close } = open();
  report({ client });
  // Nothing has disconnected the client yet, so the cleanup has to do it.
  close();
  expect(client.stop).toHaveBeenCalledTimes(1);
});

test('AirPlay is shown as connected, and no cast receiver is asked to load the film', () => {
  const { control$, close } = open();
  // No client is reported, and a change of AirPlay only updates the two flags; it doesn't load a
  // video.
  report({ isAirPlayConnected: true });
  screen.getByText('Connected with Airplay');
  expect([control$.get('airplayConnected'), control$.get('googleCastConnected')]).toEqual([
    true,
    false,
  ]);
  expect(client.loadMedia).not.toHaveBeenCalled();
  // Ending a cast session doesn't reset this field, and without a client the cleanup ends nothing,
  // so the next test would still see AirPlay.
  report({ isAirPlayConnected: false });
  close();
});

test('a receiver that fails to load the film is disconnected, and a toast says so', () => {
  const { control$, close } = open();
  // Fails once only, so later loads use the plain mock again.
  client.loadMedia.mockImplementationOnce(() => {
    throw new Error('busy');
  });
  report({ client });
  // The error is caught and the session ended, which reports the client as gone and clears the
  // flag.
  expect(control$.get('googleCastConnected')).toBe(false);
  expect(currentToast.get()?.text1).toMatch(/^Something went wrong while casting/);
  close();
});
