/*
 * Covers a `renew` that follows a first fetch which is still pending or was rejected.
 */
import { act, renderHook } from '@testing-library/react-native';
import { useFetched } from './fetched';

const never = () => new Promise<string>(() => {});
const refused = () => Promise.reject(new Error('refused'));

test.each([
  ['was still loading', never],
  ['had failed', refused],
])('a page that %s when the device fell asleep is complete after its renewal', async (_, first) => {
  // `first` replaces the fetch on mount and is then used up, so the fetch started by `renew`
  // resolves to 'answer'.
  const fetch = jest.fn<Promise<string>, []>(async () => 'answer').mockImplementationOnce(first);
  const { result } = renderHook(() => useFetched(fetch));
  await act(async () => {});
  await act(async () => result.current.renew());
  expect(result.current).toMatchObject({ answer: 'answer', hasFailed: false, isLoading: false });
});
