import { render } from '@testing-library/react-native';
import { createRef } from 'react';
import platformFlags from '../flags';
import { VideoPlayer } from '.';
import type { VideoHandle } from './types';

interface LibraryProps {
  source: object;
  subtitleStyle: object;
  onLoad: (event: object) => void;
  onProgress: (event: object) => void;
  onAudioFocusChanged: (event: object) => void;
}

const mockVideo = jest.fn((_props: LibraryProps) => null);
const mockSeek = jest.fn();
jest.mock('react-native-video', () => ({
  ...jest.requireActual('react-native-video/src/types'),
  __esModule: true,
  default({ ref, ...props }: LibraryProps & { ref: { current: object } }) {
    ref.current = { seek: mockSeek };
    return mockVideo(props);
  },
}));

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
  const [first, second] = mockVideo.mock.calls.map(([{ source: loaded }]) => loaded);
  expect(second).toBe(first);
});

test('subtitles leave room for the controls, on Android in physical pixels', () => {
  render(<VideoPlayer {...settings} source={source} subtitleOffset={99} subtitleInset={20} />);
  expect(mockVideo.mock.lastCall?.[0].subtitleStyle).toEqual({
    paddingBottom: 297,
    paddingRight: 60,
  });
});

test.each([
  ['a phone', false, ['eng', 'swa']],
  ['a television', true, ['swa']],
])('%s lists only subtitles that it can switch on and off', (_, isTV, languages) => {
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
  mockVideo.mock.lastCall?.[0].onLoad({ duration: 96, textTracks });
  view.rerender(<VideoPlayer {...settings} source={source} {...choices} />);
  expect(mockVideo.mock.lastCall?.[0]).toMatchObject({
    selectedAudioTrack: { type: 'index', value: 1 },
    selectedTextTrack: { type: 'title', value: 'English for the deaf' },
  });
});

test('after a phone call a film continues, unless the viewer had paused it', () => {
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
  view.rerender(draw(false));
  view.rerender(draw(true));
  tell(false);
  tell(true);
  expect(heard).toEqual([false]);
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
    tell(playing);
    view.rerender(draw(true));
    jest.advanceTimersByTime(600_000);
    tell(paused);
    expect(onProgress).toHaveBeenCalledTimes(2);
    view.rerender(draw(false));
    handle.current?.seekToLiveEdge();
    expect(mockSeek).toHaveBeenLastCalledWith(place);
    jest.useRealTimers();
    jest.restoreAllMocks();
  },
);
