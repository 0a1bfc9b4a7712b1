/*
 * Runs real service calls with only `fetch` replaced, to pin down which unusual answers count as
 * success.
 */
import { deleteDevice, getSmartTvStatus, getSubscriberDevices } from './devices';
import { updateAccountSettings } from './profiles';

const save = () => updateAccountSettings({ profileId: '7', profileName: 'Zuri' });
const removeDevice = () => deleteDevice('tablet');
const pair = () => getSmartTvStatus({});

// The HTTP status alone doesn't decide: a body with `status: '400'` is a refusal even if it
// arrives with 200.
test.each([
  ['a setting is saved', save, { status: 'SUCCESS' }, 200, true],
  ['a setting is saved', save, { status: '200' }, 200, true],
  ['a setting is refused', save, { status: '400' }, 200, false],
  ['a setting is refused', save, { status: 'REFUSED' }, 400, false],
  ['a device is removed', removeDevice, { code: '0' }, 200, true],
  ['the list of devices is refused', getSubscriberDevices, { status: false }, 200, false],
  ['a television still waits for a phone', pair, { status: true, successCode: '#1' }, 200, false],
])('%s', async (_, call, body, status, succeeds) => {
  jest.spyOn(globalThis, 'fetch').mockResolvedValue(new Response(JSON.stringify(body), { status }));
  // Both outcomes become a boolean, so one assertion serves all rows; the reason for a rejection
  // isn't checked.
  await expect(
    call().then(
      () => true,
      () => false,
    ),
  ).resolves.toBe(succeeds);
});
