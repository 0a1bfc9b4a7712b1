/*
 * Checks the flags that the unmocked test environment yields.
 */
import platformFlags from './flags';

test('the tests run as an Android phone', () => {
  expect(platformFlags).toMatchObject({
    isAndroid: true,
    isTV: false,
    isTab: false,
    platform: 'ANDROID',
  });
});
