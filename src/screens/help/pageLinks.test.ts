/*
 * Checks that only links within the page stay inside, and that other addresses are handed to the
 * system exactly once.
 */
import { Linking } from 'react-native';
import { mayOpenInside } from './pageLinks';

test.each([
  ['#refunds', true],
  ['http://mivo.example/terms', false],
  ['https://mivo.example/terms', false],
  ['tel:+255000000000', false],
])('the link %s of a help page stays in the app: %s', (address, isInside) => {
  // The mock keeps real links from opening; clearing it resets the call count between cases.
  const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  openURL.mockClear();
  expect(mayOpenInside(address)).toBe(isInside);
  expect(openURL).toHaveBeenCalledTimes(isInside ? 0 : 1);
});
