/*
 * Tests the player from outside, with react-native-video replaced by a mock. The mock records the
 * props of each render in `mockVideo`, and the tests act as the video view by calling callbacks
 * from the latest props. What the player makes of them is then read from the app's callbacks, from
 * `mockSeek` or from the next props. Platform flags are replaced before rendering and restored
 * afterwards, because they are shared by the whole module. The iPhone tests also need fake timers,
 * since reports there only count after a delay.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef, useState } from 'react';
import { AppState, type AppStateStatus, Button } from 'react-native';
import platformFlags from '../flags';
import { VideoPlayer } from '.';
import type { VideoHandle } from './types';

/**
 * Only the props that the tests read or call. `source` is the library's form of it, not the app's
 * `VideoSource`: its start position is in milliseconds, for example.
 */
interface LibraryProps {
  source: {
    startPosition?: number;
    drm?: { getLicense: (...details: string[]) => Promise<string> };
  };
  subtitleStyle: object;
  onLoad: (event: object) => void;
  onProgress: (event: object) => void;
  onEnd: () => void;
  onError: (event: object) => void;
  onReceiveAdEvent: (event: object) => void;
  onAudioFocusChanged: (event: object) => void;
  onAudioBecomingNoisy: () => void;
  onPlaybackStateChanged: (event: object) => void;
}

/**
 * The prefix `mock` is required: Jest moves `jest.mock` above the imports and lets its factory use
 * only outside variables with such names.
 */
const mockVideo = jest.fn((_props: LibraryProps) => null);
const mockSeek = jest.fn();
jest.mock('react-native-video', () => ({
  ...jest.requireActual('react-native-video/src/types'),
  __esModule: true,
  // Fills the ref during rendering, so `seek` works as soon as the player is drawn. The mock
  // returns null, so nothing appears on the screen.
  default({ ref, ...props }: LibraryProps & { ref: { current: object } }) {
    ref.current = { seek: mockSeek };
    return mockVideo(props);
  },
}));

/**
 * Spread first in the tests, so that props written after it win. `as const` keeps literal types
 * such as 'auto', which the player's props demand.
 */
const settings = {
  isPaused: false,
  muted: false,
  volume: 1,
  rate: 1,
  resizeMode: 'contain',
  subtitleOffset: 0,
  subtitleInset: 0,
  isDimmed: false,
  selectedVideoTrack: { type: 'auto' },
  selectedAudioTrack: { type: 'system' },
  selectedTextTrack: { type: 'system' },
} as const;

const source = { uri: 'https://example.com/news.mpd', type: 'mpd' } as const;

test('a channel is not loaded again for its next programme', () => {
  const view = render(<VideoPlayer {...settings} source={source} title="The Half Hour" />);
  view.rerender(<VideoPlayer {...settings} source={source} title="Market Watch" />);
  // Reads the first two recorded renders, so no earlier render may be on record. `toBe` compares
  // identity: an equal but newly built source would fail.
  const [first, second] = mockVideo.mock.calls.map(([{ source: loaded }]) => loaded);
  expect(second).toBe(first);
});

test('the video view gets the position at which a film resumes in milliseconds', () => {
  render(<VideoPlayer {...settings} source={{ ...source, startPosition: 40 }} />);
  expect(mockVideo.mock.lastCall?.[0].source.startPosition).toBe(40_000);
});

test('subtitles leave room for the controls, on Android in physical pixels', () => {
  render(<VideoPlayer {...settings} source={source} subtitleOffset={99} subtitleInset={20} />);
  // The expected values are three times the given ones: 99 becomes 297 and 20 becomes 60.
  expect(mockVideo.mock.lastCall?.[0].subtitleStyle).toEqual({
    paddingBottom: 297,
    paddingRight: 60,
  });
});

test.each([
  ['a phone', false, ['eng', 'swa']],
  ['a television', true, ['swa']],
])('%s lists only subtitles that it can switch on and off', (_, isTV, languages) => {
  // Must be set before rendering. The same two tracks then give both languages on a phone, but
  // only "swa" on a television, which leaves out the `cea-608` track.
  jest.replaceProperty(platformFlags, 'isTV', isTV);
  const onLoad = jest.fn();
  render(<VideoPlayer {...settings} source={source} onLoad={onLoad} />);
  const textTracks = [
    { index: 0, language: 'eng', type: 'application/cea-608' },
    { index: 1, language: 'swa', type: 'text/vtt' },
  ];
  mockVideo.mock.lastCall?.[0].onLoad({ duration: 96, textTracks });
  const [{ textTracks: listed }] = onLoad.mock.lastCall;
  expect(listed.map(({ language }: { language: string }) => language)).toEqual(languages);
  jest.restoreAllMocks();
});

test('one of several tracks in a language is chosen by its index, on Android subtitles by their title', () => {
  const choice = { type: 'language', value: 'eng', index: 1 } as const;
  const choices = { selectedAudioTrack: choice, selectedTextTrack: choice };
  const view = render(<VideoPlayer {...settings} source={source} />);
  const textTracks = [{ title: 'English' }, { title: 'English for the deaf' }];
  // Has to come before the choice, because the titles are known only from this event. Index 1 then
  // leads to the second title, while the audio track keeps its index.
  mockVideo.mock.lastCall?.[0].onLoad({ duration: 96, textTracks });
  view.rerender(<VideoPlayer {...settings} source={source} {...choices} />);
  expect(mockVideo.mock.lastCall?.[0]).toMatchObject({
    selectedAudioTrack: { type: 'index', value: 1 },
    selectedTextTrack: { type: 'title', value: 'English for the deaf' },
  });
});

// `heard` collects what the player tells the app, and `splice(0)` empties it after each stage. The
// test redraws with the new `isPaused` itself, as an app would in answer to a report.
test('after a phone call a film continues, unless the viewer had paused it, unplugged the headphones or left the app', () => {
  // Has to be in place before rendering, so that the player's listeners are recorded and can be
  // called below.
  const listen = jest.spyOn(AppState, 'addEventListener');
  const heard: boolean[] = [];
  const draw = (isPaused: boolean) => (
    <VideoPlayer
      {...settings}
      {...{ source, isPaused }}
      onPlaybackStateChanged={({ isPlaying }) => heard.push(isPlaying)}
    />
  );
  const tell = (hasAudioFocus: boolean) =>
    mockVideo.mock.lastCall?.[0].onAudioFocusChanged({ hasAudioFocus });

  const view = render(draw(false));
  tell(false);
  view.rerender(draw(true));
  tell(true);
  expect(heard.splice(0)).toEqual([false, true]);
  // Here the viewer pauses before the call. The loss of audio focus is still reported, but its
  // return must not resume the film.
  view.rerender(draw(false));
  view.rerender(draw(true));
  tell(false);
  tell(true);
  expect(heard.splice(0)).toEqual([false]);

  view.rerender(draw(false));
  tell(false);
  view.rerender(draw(true));
  // Unplugging during the call cancels the resumption: the second `false` comes from here, and the
  // returning focus adds no `true`.
  mockVideo.mock.lastCall?.[0].onAudioBecomingNoisy();
  tell(true);
  expect(heard.splice(0)).toEqual([false, false]);

  const changeState = (state: AppStateStatus) =>
    act(() => {
      for (const [, listener] of listen.mock.calls) listener(state);
    });
  view.rerender(draw(false));
  changeState('background');
  view.rerender(draw(true));
  tell(false);
  // The focus returns while the app is in the background, so `true` is held back until the app is
  // active again.
  tell(true);
  expect(heard.splice(0)).toEqual([false, false]);
  changeState('active');
  expect(heard).toEqual([true]);
});

test('a channel that was paused for too long goes on without an error', () => {
  const onError = jest.fn();
  render(<VideoPlayer {...settings} source={source} onError={onError} />);
  const fail = (errorCode: string) =>
    mockVideo.mock.lastCall?.[0].onError({ error: { errorCode } });
  // This code must be swallowed. The next one must get through, which shows that the player
  // doesn't hide errors in general.
  fail('21002');
  expect(onError).not.toHaveBeenCalled();
  fail('22004');
  expect(onError.mock.lastCall[0].trouble).toBe('server');
});

/**
 * Outside the component, so that the table of events below can seek in whichever film is mounted.
 */
const handle = createRef<VideoHandle>();

/**
 * A minimal app that obeys the player's reports. This closes the circle: a report changes
 * `isPaused`, which returns to the video view as a prop, so a wrong report shows up as a wrong
 * `paused`.
 */
function Film({ adTagUrl }: { adTagUrl?: string }) {
  const [isPaused, setPaused] = useState(false);
  return (
    <>
      <VideoPlayer
        {...settings}
        {...{ source, isPaused, adTagUrl }}
        ref={handle}
        onPlaybackStateChanged={({ isPlaying }) => setPaused(!isPlaying)}
      />
      <Button title="Play or pause" onPress={() => setPaused(!isPaused)} />
    </>
  );
}
describe('on an iPhone', () => {
  // A function, because a re-render passes new callbacks and an earlier set of props could be
  // outdated.
  const library = () => mockVideo.mock.lastCall?.[0] as LibraryProps;
  const tell = (isPlaying: boolean) => library().onPlaybackStateChanged({ isPlaying });
  // `act` makes React apply the state changes that the timers cause before the test goes on.
  const pass = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));

  const pressButton = () => fireEvent.press(screen.getByRole('button'));

  beforeEach(() => {
    jest.useFakeTimers();
    jest.replaceProperty(platformFlags, 'isIOS', true);
  });
  afterEach(() => {
    jest.useRealTimers();
    jest.restoreAllMocks();
  });

  // The columns are the event, whether the film should be paused afterwards, the steps, and
  // optionally an advertisement address. The steps are functions because they need a film that is
  // already drawn.
  test.each<[string, boolean, () => void, string?]>([
    ['the Control Centre pauses a film', true, () => tell(false)],
    ['Siri pauses a film that can have advertisements', true, () => tell(false), 'ads.xml'],
    [
      'the button of headphones resumes a film that was paused in the app',
      false,
      () => {
        pressButton();
        tell(false);
        pass(10_000);
        tell(true);
      },
    ],
    [
      'a film has to load after a seek',
      false,
      () => {
        // The pause that follows a seek belongs to the seek, so the film must still count as
        // playing.
        handle.current?.seek(30);
        tell(false);
      },
    ],
    [
      'a film is paused after a seek',
      true,
      () => {
        handle.current?.seek(30);
        tell(false);
        tell(true);
        // Gives the resumption time to settle, which takes 300 milliseconds in
        // `createOutsideControl`. Only then does the next pause count as one from outside.
        pass(1000);
        tell(false);
      },
    ],
    [
      'an advertisement begins',
      false,
      () => {
        tell(false);
        // Shorter than the 3000 milliseconds for which a pause is held back when advertisements
        // are possible, so the announcement still arrives in time to explain it.
        pass(1000);
        library().onReceiveAdEvent({ event: 'LOADED' });
      },
      'ads.xml',
    ],
    [
      'an advertisement was announced first',
      false,
      () => {
        library().onReceiveAdEvent({ event: 'LOADED' });
        tell(false);
      },
      'ads.xml',
    ],
    [
      'a film ends',
      false,
      () => {
        library().onEnd();
        tell(false);
      },
    ],
  ])('the play button shows the truth when %s', (_, isPaused, happen, adTagUrl = '') => {
    render(<Film adTagUrl={adTagUrl} />);
    library().onLoad({ duration: 96 });
    // Brings the film into settled playback first. Until then a pause would pass for one of the
    // video view's own while loading.
    tell(true);
    pass(1000);
    happen();
    // Outlasts both delays, 300 and 3000 milliseconds, so no report is still pending when the prop
    // is checked.
    pass(10_000);
    expect(mockVideo.mock.lastCall?.[0]).toHaveProperty('paused', isPaused);
  });

  test('a channel requests its next licence with the renewed token', async () => {
    const drm = { licenseServer: 'https://example.com/licence', authorization: 'expired' };
    render(<VideoPlayer {...settings} source={{ ...source, drm }} />);
    const request = jest.spyOn(globalThis, 'fetch');
    request.mockResolvedValue(new Response('{"CkcMessage":"licence"}'));
    // Changes the object that was already passed in, without a re-render. The player therefore has
    // to read the token at the time of the request, not when it builds the source.
    drm.authorization = 'renewed';
    await library().source.drm?.getLicense('', '', drm.licenseServer);
    expect(request.mock.lastCall?.[1]?.headers).toHaveProperty('nv-authorizations', 'renewed');
  });

  // Otherwise the app and the video view could go on correcting each other, and the film would flicker.
  test('a press on Pause is not undone by a late report that the film has begun to play', () => {
    render(<Film />);
    library().onLoad({ duration: 96 });
    pressButton();
    // Counted after the press, which itself causes a render. From here on, neither report may
    // cause another.
    const draws = mockVideo.mock.calls.length;
    tell(true);
    // Less than the 300 milliseconds after which a change counts, so the second report replaces
    // the first before the app hears of it.
    pass(50);
    tell(false);
    pass(1000);
    expect(mockVideo).toHaveBeenCalledTimes(draws);
  });
});

test.each([
  // On iOS the position of the live edge grows with time, and isn't reported during a pause.
  ['an iPhone', true, { currentTime: 7185, seekableDuration: 1800 }, undefined, 7785],
  // On Android positions count from the oldest part that can still be played, so the live edge keeps its position.
  [
    'Android',
    false,
    { currentTime: 1785, seekableDuration: 1800 },
    { currentTime: 1185, seekableDuration: 1800 },
    1785,
  ],
])(
  'after a pause of ten minutes, `seekToLiveEdge` finds the live edge on %s',
  (_, isIOS, playing, paused, place) => {
    // Fake timers also replace the clock, so advancing them moves `Date.now()`, on which the live
    // edge of an iPhone depends.
    jest.useFakeTimers();
    jest.replaceProperty(platformFlags, 'isIOS', isIOS);
    const handle = createRef<VideoHandle>();
    const onProgress = jest.fn();
    const draw = (isPaused: boolean) => (
      <VideoPlayer {...settings} ref={handle} {...{ source, isPaused, onProgress }} />
    );
    const tell = (event?: object) => event && mockVideo.mock.lastCall?.[0].onProgress(event);

    const view = render(draw(false));
    // Some streams report their oldest position first.
    tell({ currentTime: 0, seekableDuration: 1800 });
    // The smallest distance to the end is kept. On Android that is 1800 - 1785 = 15 seconds, and
    // the later 615 during the pause doesn't replace it, so the edge stays at 1800 - 15 = 1785. On
    // an iPhone the clock adds the 600 seconds of the pause: 7185 + 600 = 7785.
    tell(playing);
    view.rerender(draw(true));
    jest.advanceTimersByTime(600_000);
    tell(paused);
    // Android sends a third report during the pause, which must not reach the app. For the iPhone
    // `tell` gets undefined and sends nothing.
    expect(onProgress).toHaveBeenCalledTimes(2);
    view.rerender(draw(false));
    handle.current?.seekToLiveEdge();
    expect(mockSeek).toHaveBeenLastCalledWith(place);
    jest.useRealTimers();
    jest.restoreAllMocks();
  },
);
