/*
 * Checks the playback service against a fake engine, and the native engine against a fake player.
 * In the service tests, `tell` stands for the engine's reports, and the tests then look at the
 * calls that the service made to the engine and at its `playback` state. One service is shared by
 * all tests, so each test starts with a reset, and fake timers move the clock that decides when a
 * stream is loaded again.
 */
import { createAudioPlayer } from 'expo-audio';
import { AppState } from 'react-native';
import { onConnectionBack } from '../network';
import { takeSound } from '../sound';
import { createAudioEngine } from './engine';
import { createAudioPlaybackService } from './service';
import type { AudioEngine, AudioEvent } from './types';

jest.mock('expo-audio', () => ({
  createAudioPlayer: jest.fn(),
  // Has to return a promise, because the engine chains `catch` to the call.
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
/**
 * Read here, once, because `clearAllMocks` below wipes the recorded call that the service made
 * when it was created.
 */
const [[connectionIsBack]] = jest.mocked(onConnectionBack).mock.calls as [[() => void]];
const track = { id: 'coast-fm', url: 'coast-fm.m3u8', title: 'Coast FM' };

// The reset comes before `clearAllMocks`, so that engine calls it causes don't count in the test
// that follows.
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
  // The pause that follows a failure must not show as one, because a new attempt is pending.
  tell('paused');
  expect(playback.get('state')).toBe('buffering');
  jest.advanceTimersByTime(3000);
  // The first load and one retry.
  expect(engine.load).toHaveBeenCalledTimes(2);
  tell('failed');
  service.pauseTrack();
  jest.advanceTimersByTime(60_000);
  expect(engine.load).toHaveBeenCalledTimes(2);
  expect(playback.get('state')).toBe('paused');
});

test('in the background, where no timers run, a broken stream is loaded again at once, but not in a loop', () => {
  AppState.currentState = 'background';
  // Moves the clock on, because a retry is only due some seconds after the last one, even from another test.
  jest.setSystemTime(Date.now() + 600_000);
  service.seekToLiveEdge();
  tell('playing');
  tell('failed');
  // No timer has been advanced, so the second load happened during the report of the failure.
  expect(engine.load).toHaveBeenCalledTimes(2);
  tell('paused');
  tell('failed');
  expect(engine.load).toHaveBeenCalledTimes(2);
  // Moves the clock without running timers, so the third load can only come from the next report.
  jest.setSystemTime(Date.now() + 6000);
  tell('failed');
  expect(engine.load).toHaveBeenCalledTimes(3);
  expect(playback.get('state')).toBe('buffering');
  AppState.currentState = 'active';
});

test('a station that is off the air all night is only tried once a minute, until it plays again', () => {
  // Each load fails again after 100 ms. An hour with one attempt a minute makes about 60 loads,
  // and the limits leave room for quicker attempts at the start.
  engine.load.mockImplementation(() => setTimeout(tell, 100, 'failed'));
  service.seekToLiveEdge();
  tell('failed');
  jest.advanceTimersByTime(3_600_000);
  expect(engine.load.mock.calls.length).toBeGreaterThan(50);
  expect(engine.load.mock.calls.length).toBeLessThan(70);
  // Unlike `clearAllMocks`, this also removes the failing implementation, so the load below is
  // counted without failing again.
  engine.load.mockReset();
  tell('playing');
  tell('failed');
  jest.advanceTimersByTime(3000);
  expect(engine.load).toHaveBeenCalledTimes(1);
});

test('a paused station is loaded again, but not played, when a lost connection is back', () => {
  service.seekToLiveEdge();
  tell('playing');
  service.pauseTrack();
  connectionIsBack();
  expect(engine.load).toHaveBeenCalledTimes(2);
  expect(engine.load).toHaveBeenLastCalledWith(track);
  // The one call is from the start of the station; the second load adds none.
  expect(engine.play).toHaveBeenCalledTimes(1);
  expect(playback.get('state')).toBe('paused');
});

test('starting a film pauses the radio, and starting the radio silences the film', () => {
  service.seekToLiveEdge();
  tell('playing');
  const silenceFilm = jest.fn();
  takeSound(silenceFilm);
  // The fake engine reports nothing by itself, so this state comes from the service's reaction to
  // `takeSound`.
  expect(playback.get('state')).toBe('paused');
  // The user presses play on the lock screen.
  tell('playing');
  expect(silenceFilm).toHaveBeenCalledTimes(1);
});

describe('in the native app', () => {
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
  // This return value survives `clearAllMocks`, which only forgets calls.
  jest.mocked(createAudioPlayer).mockReturnValue(device as never);
  const onEvent = jest.fn();
  let deviceEngine: AudioEngine;
  // Runs after the outer `beforeEach`, so the calls made by this first load are counted in the
  // tests.
  beforeEach(() => {
    deviceEngine = createAudioEngine(onEvent);
    deviceEngine.load(track);
  });

  test('all stations share one player, which is released when none is loaded', () => {
    deviceEngine.load({ ...track, url: 'hill-fm.m3u8' });
    expect(createAudioPlayer).toHaveBeenCalledTimes(1);
    expect(device.replace.mock.calls).toEqual([['hill-fm.m3u8']]);
    // A second call would add a second handler for the button of headphones, which undoes what the first one does.
    expect(device.setActiveForLockScreen).toHaveBeenCalledTimes(1);
    // The first call without a track releases the player; the second finds none and does nothing.
    deviceEngine.load();
    deviceEngine.load();
    expect(device.release).toHaveBeenCalledTimes(1);
  });

  test.each([
    [{ playing: true, isBuffering: false }, 'playing'],
    [{ playing: true, isBuffering: true }, 'buffering'],
    [{ playing: false, isBuffering: false }, 'paused'],
    [{ playing: false, isBuffering: true, error: 'Source error' }, 'failed'],
  ])('the player status %j is reported as "%s"', (status, event) => {
    // Argument 1 of `addListener` is the status handler that the engine registered when it created
    // its player.
    device.addListener.mock.lastCall?.[1](status);
    expect(onEvent).toHaveBeenLastCalledWith(event);
  });

  test('after a long pause the stream is loaded again, to start at the live edge', () => {
    // Four seconds after the load is within the margin of 5, so nothing is loaded. After four
    // more, 8000 ms exceed 5000 and the stream is replaced.
    jest.advanceTimersByTime(4000);
    deviceEngine.catchUp(5);
    expect(device.replace).not.toHaveBeenCalled();
    jest.advanceTimersByTime(4000);
    deviceEngine.catchUp(5);
    expect(device.replace).toHaveBeenCalledWith(track.url);
  });
});
