import { createAudioPlayer } from 'expo-audio';
import { AppState } from 'react-native';
import { onConnectionBack } from '../network';
import { takeSound } from '../sound';
import { createAudioEngine } from './engine';
import { createAudioPlaybackService } from './service';
import type { AudioEngine, AudioEvent } from './types';

jest.mock('expo-audio', () => ({
  createAudioPlayer: jest.fn(),
  setAudioModeAsync: async () => {},
}));

jest.mock('../network', () => ({ onConnectionBack: jest.fn() }));

const engine = { load: jest.fn(), play: jest.fn(), pause: jest.fn(), catchUp: jest.fn() };
let tell: (event: AudioEvent) => void = () => {};
const service = createAudioPlaybackService((onEvent) => {
  tell = onEvent;
  return engine;
});
const { playback } = service;
const [[connectionIsBack]] = jest.mocked(onConnectionBack).mock.calls as [[() => void]];
const track = { id: 'coast-fm', url: 'coast-fm.m3u8', title: 'Coast FM' };

beforeEach(() => {
  jest.useFakeTimers();
  service.resetTrack();
  jest.clearAllMocks();
  service.addAudioTrack(track);
});
afterEach(() => jest.useRealTimers());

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

test('in the background, where no timer runs, it is loaded again at once, but not in a spin', () => {
  AppState.currentState = 'background';
  // Long after the retries of other tests.
  jest.setSystemTime(Date.now() + 600_000);
  service.seekToLiveEdge();
  tell('playing');
  tell('failed');
  expect(engine.load).toHaveBeenCalledTimes(2);
  tell('paused');
  tell('failed');
  expect(engine.load).toHaveBeenCalledTimes(2);
  jest.setSystemTime(Date.now() + 3000);
  tell('failed');
  expect(engine.load).toHaveBeenCalledTimes(3);
  expect(playback.get('state')).toBe('buffering');
  AppState.currentState = 'active';
});

test('a station that is paused while the connection is lost waits with a new stream', () => {
  service.seekToLiveEdge();
  tell('playing');
  service.pauseTrack();
  connectionIsBack();
  expect(engine.load).toHaveBeenCalledTimes(2);
  expect(engine.load).toHaveBeenLastCalledWith(track);
  expect(engine.play).toHaveBeenCalledTimes(1);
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

describe('on a device', () => {
  const device = {
    addListener: jest.fn(),
    replace: jest.fn(),
    setActiveForLockScreen: jest.fn(),
    updateLockScreenMetadata: jest.fn(),
    play: jest.fn(),
    pause: jest.fn(),
    remove: jest.fn(),
    release: jest.fn(),
  };
  jest.mocked(createAudioPlayer).mockReturnValue(device as never);
  const onEvent = jest.fn();
  let deviceEngine: AudioEngine;
  beforeEach(() => {
    deviceEngine = createAudioEngine(onEvent);
    deviceEngine.load(track);
  });

  test('a player comes with the first station and goes with the last one', () => {
    deviceEngine.load({ ...track, url: 'hill-fm.m3u8' });
    expect(createAudioPlayer).toHaveBeenCalledTimes(1);
    expect(device.replace.mock.calls).toEqual([['hill-fm.m3u8']]);
    // A second call would leave two handlers for the button of headphones: one undoes the other.
    expect(device.setActiveForLockScreen).toHaveBeenCalledTimes(1);
    deviceEngine.load();
    deviceEngine.load();
    expect(device.release).toHaveBeenCalledTimes(1);
  });

  test.each([
    [{ playing: true, isBuffering: false }, 'playing'],
    [{ playing: true, isBuffering: true }, 'buffering'],
    [{ playing: false, isBuffering: false }, 'paused'],
    [{ playing: false, isBuffering: true, error: 'Source error' }, 'failed'],
  ])('%j is told as "%s"', (status, event) => {
    device.addListener.mock.lastCall?.[1](status);
    expect(onEvent).toHaveBeenLastCalledWith(event);
  });

  test('after a long pause the stream begins anew with what is on air', () => {
    jest.advanceTimersByTime(4000);
    deviceEngine.catchUp(5);
    expect(device.replace).not.toHaveBeenCalled();
    jest.advanceTimersByTime(4000);
    deviceEngine.catchUp(5);
    expect(device.replace).toHaveBeenCalledWith(track.url);
  });
});
