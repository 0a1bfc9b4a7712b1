import { takeSound } from '../sound';
import { createAudioPlaybackService } from './service';
import type { AudioEvent } from './types';

const engine = { load: jest.fn(), play: jest.fn(), pause: jest.fn(), seek: jest.fn() };
const progress = { position: 0, end: 0 };
let tell: (event: AudioEvent) => void = () => {};
const service = createAudioPlaybackService((onEvent) => {
  tell = onEvent;
  return { ...engine, progress: () => progress };
});
const { playback } = service;
const track = { id: 'coast-fm', url: 'coast-fm.m3u8', title: 'Coast FM' };

beforeEach(() => {
  jest.useFakeTimers();
  service.resetTrack();
  jest.clearAllMocks();
  service.addAudioTrack(track);
});
afterEach(() => jest.useRealTimers());

test.each([
  [25, 30, undefined],
  [24.9, 30, 25],
])('at %s of %s seconds it goes on at %s', (position, end, sought) => {
  Object.assign(progress, { position, end });
  service.seekToLiveEdge();
  expect(engine.seek.mock.calls.flat()).toEqual(sought === undefined ? [] : [sought]);
  expect(engine.play).toHaveBeenCalledTimes(1);
});

test('a stream that breaks off is loaded again until it plays, or the listener pauses', () => {
  service.seekToLiveEdge();
  tell('playing');
  tell('failed');
  tell('paused');
  expect(playback.get('state')).toBe('buffering');
  jest.advanceTimersByTime(3000);
  expect(engine.load).toHaveBeenCalledTimes(2);
  tell('failed');
  service.pauseTrack();
  jest.advanceTimersByTime(60_000);
  expect(engine.load).toHaveBeenCalledTimes(2);
  expect(playback.get('state')).toBe('paused');
});

test('whatever else begins to sound pauses it, and its own start silences that', () => {
  service.seekToLiveEdge();
  tell('playing');
  const silenceFilm = jest.fn();
  takeSound(silenceFilm);
  expect(playback.get('state')).toBe('paused');
  // A remote control plays it.
  tell('playing');
  expect(silenceFilm).toHaveBeenCalledTimes(1);
});
