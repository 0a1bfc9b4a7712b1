import { render } from '@testing-library/react-native';
import { VideoPlayer } from '.';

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
