/*
 * Checks that `findAccount` sorts backend answers into found, new and failed, with `fetch` mocked.
 */
import { findAccount } from './findAccount';

const unknown = '{"status":false,"errorCode":"#ERR-100-301"}';

test.each([
  ['an account', 200, '{"status":true}', 'found'],
  ['no account', 200, unknown, 'new'],
  ['no account, with a server error', 500, unknown, 'new'],
  ['no account, without the usual envelope', 404, '', 'new'],
  ['a server error', 500, '{"status":false}', 'failed'],
  ['an address that is not valid', 200, '{"status":false,"errorCode":"#ERR-1400-302"}', 'failed'],
])('the question for an account is answered with %s', async (_, status, body, outcome) => {
  // The row's answer serves only the first request. Later ones, such as the code request for a new
  // account, succeed with the default answer.
  jest
    .spyOn(globalThis, 'fetch')
    .mockResolvedValue(new Response('{"status":true}'))
    .mockResolvedValueOnce(new Response(body, { status }));
  const found = findAccount({ email: 'viewer@example.com' });
  await expect(found.catch(() => 'failed')).resolves.toBe(outcome);
});
