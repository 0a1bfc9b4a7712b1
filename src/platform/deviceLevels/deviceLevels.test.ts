/*
 * Checks against a simulated screen that `brightness` brings back the level from before the first
 * change, not the one before the last.
 */
import * as Brightness from 'expo-brightness';
import { brightness } from './index';

jest.mock('../flags', () => ({ isIOS: true }));
jest.mock('react-native-volume-manager', () => ({}));
jest.mock('expo-brightness', () => {
  let level = 0.7;
  return {
    getBrightnessAsync: async () => level,
    setBrightnessAsync: async (next: number) => {
      level = next;
    },
  };
});

test('closing the player restores the brightness of an iPhone', async () => {
  const handBack = brightness.takeOver();
  await brightness.set(0.2);
  await brightness.set(0.1);
  expect(await Brightness.getBrightnessAsync()).toBe(0.1);
  handBack();
  // `handBack` returns before its promises have settled, so the test lets them finish first.
  await new Promise(setImmediate);
  expect(await Brightness.getBrightnessAsync()).toBe(0.7);
});
