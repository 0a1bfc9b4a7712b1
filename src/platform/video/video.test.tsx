import { render } from '@testing-library/react-native';
import platformFlags from '../flags';
import { VideoPlayer } from '.';
import { createLiveEdge } from './liveEdge';

const mockVideo = jest.fn((_props: { source: object }) => null);
jest.mock('react-native-video', () => ({
  ...jest.requireActual('react-native-video/src/types'),
  __esModule: true,
  default: (props: { source: object }) => mockVideo(props),
}));

const settings = {
  isPaused: false,
  muted: false,
  volume: 1,
  rate: 1,
  resizeMode: 'contain',
  subtitleOffset: 0,
  isDimmed: false,
  selectedVideoTrack: { type: 'auto' },
  selectedAudioTrack: { type: 'system' },
  selectedTextTrack: { type: 'system' },
} as const;

test('a channel is not loaded again for its next programme', () => {
  const source = { uri: 'https://example.com/news.mpd', type: 'mpd' } as const;
  const view = render(<VideoPlayer {...settings} source={source} title="The Half Hour" />);
  view.rerender(<VideoPlayer {...settings} source={source} title="Market Watch" />);
  const [first, second] = mockVideo.mock.calls.map(([{ source: loaded }]) => loaded);
  expect(second).toBe(first);
});

test('an iPhone that kept half an hour of a channel still knows what is on air', () => {
  jest.useFakeTimers();
  jest.replaceProperty(platformFlags, 'isIOS', true);
  const findLiveEdge = createLiveEdge();
  expect(findLiveEdge({ currentTime: 7200, seekableDuration: 1800 })).toBe(7200);
  jest.advanceTimersByTime(60_000);
  expect(findLiveEdge({ currentTime: 7200, seekableDuration: 1800 })).toBe(7260);
  jest.useRealTimers();
});
