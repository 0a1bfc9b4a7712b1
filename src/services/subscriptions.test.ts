/*
 * Checks with a mocked client that the store tells "no subscriptions" (an empty list) from "not
 * known" (undefined), and that an overtaken answer is never stored.
 */
import { store } from '#/store';
import { selectSubscriptions } from '#/store/selectors';
import { sendRequest } from './client';
import {
  fetchAllSubscribeDetails,
  fetchSubscribeDetails,
  renewSubscribeDetails,
} from './subscriptions';

jest.mock('./client');

test('a purchase invalidates known subscriptions and pending answers', async () => {
  const answers: ((ids: string[]) => void)[] = [];
  jest.mocked(sendRequest).mockImplementation(
    () =>
      new Promise((resolve) => {
        answers.push((ids) =>
          resolve({ status: 200, data: { data: { subscriptions: ids.map((id) => ({ id })) } } }),
        );
      }),
  );
  const held = () => selectSubscriptions(store.getState())?.length;

  const asked = fetchSubscribeDetails();
  renewSubscribeDetails();
  // The first request was overtaken by the renewal, so its answer is dropped and `asked` goes on
  // to wait for the second.
  answers[0]?.([]);
  // Lets the pending promise callbacks run; otherwise the check below would pass before the old
  // answer was handled.
  await new Promise(process.nextTick);
  expect(held()).toBeUndefined();
  answers[1]?.(['bought']);
  await asked;
  expect(held()).toBe(1);
});

test.each([200, 404])('an error with status %s stands for no subscriptions', async (status) => {
  const data = { status: false, errorCode: '#ERR-SUBSCRIPTION-001' };
  jest.mocked(sendRequest).mockResolvedValue({ status, data });
  // This already sends the request, and the next line joins it, so the mock has to be set before.
  renewSubscribeDetails();
  await fetchSubscribeDetails();
  expect(selectSubscriptions(store.getState())).toEqual([]);
  expect(await fetchAllSubscribeDetails()).toEqual([]);
});

test('a refusal for another reason leaves the subscriptions unknown', async () => {
  const data = { status: false, errorCode: '#ERR-100-500' };
  jest.mocked(sendRequest).mockResolvedValue({ status: 200, data });
  renewSubscribeDetails();
  await expect(fetchSubscribeDetails()).rejects.toThrow();
  expect(selectSubscriptions(store.getState())).toBeUndefined();
});
