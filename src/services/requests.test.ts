/*
 * Runs the request helpers against a real HTTP server on this machine, so that the assertions see
 * what was sent over the wire. By default the server echoes the request's headers as `data`; a
 * path below `trouble` makes it answer with a chosen status and body. The tests share the base
 * address, the interceptors, the store and the local storage, all of which are set up before the
 * requests that depend on them.
 */
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { AsyncStorageKey } from '#/constants/storageKeys';
import { t } from '#/localisation';
import { LocalStorageService } from '#/platform/storage';
import { store } from '#/store';
import { setCurrentProfile } from '#/store/auth';
import { apiConstants } from './endpoints';
import { envConfig } from './environment';
import { failureText } from './failures';
import { installInterceptors } from './interceptors';
import {
  accepted,
  getRequestAuthenticated,
  sendGetRequest,
  sendPostRequestWithDeviceDetails,
} from './requests';
import { keepSession } from './session';

/** Responds with the request's headers, or with the status and body that the path contains. */
const server = createServer((request, response) => {
  // For `/trouble/502/abc`, `status` is "502" and `body` is "abc". Other paths don't match, which
  // leaves both undefined and leads to the echo.
  const [, status, body] = /^\/trouble\/(\d+)\/(.*)$/.exec(request.url ?? '') ?? [];
  // Has to come before the next check: "0" is a truthy text, and `writeHead` throws for a status
  // of 0. Closing the connection leaves the client without a response.
  if (status === '0') response.destroy();
  else if (status) response.writeHead(Number(status)).end(decodeURIComponent(body ?? ''));
  else response.end(JSON.stringify({ status: true, data: request.headers }));
});

let origin = '';

beforeAll(async () => {
  // Port 0 lets the system pick a free port, which is known only once the server listens. The
  // address is therefore put together after this wait.
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  origin = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
  envConfig.baseUrl = origin;
  installInterceptors();
});

afterAll(() => server.close());

describe('headers', () => {
  const viewer = { cp_id: '1001' };
  const profile = { profileid: '7', language: 'swa', local: 'TZ' };
  const zone = { 'x-timezone': expect.stringMatching(/^GMT[+-]\d\d:\d\d$/) };
  // The headers that only some paths may carry. The test below looks for those that a path got
  // without needing them.
  const all = { ...viewer, ...profile, ...zone };

  beforeAll(() => {
    LocalStorageService.setItem(AsyncStorageKey.SELECTED_LANGUAGE, 'swa');
    LocalStorageService.setItem(AsyncStorageKey.CURRENT_COUNTRY_CODE, 'TZ');
    store.dispatch(setCurrentProfile({ profileId: '7' }));
    // The profile of another browser window must not get into the headers.
    LocalStorageService.setItem(AsyncStorageKey.CURRENT_PROFILE_INFO, { profileId: 8 });
    // The customer id is what the paths expecting `viewer` must send as `cp_id`. The token is kept
    // for the whole suite, so calls without authentication have to leave it out by themselves.
    keepSession({ subscriber: { customerId: '1001' }, tokenDetails: { accessToken: 'token' } });
  });

  // Each row has a path and the headers it needs besides `platform` and `languagecode`. An empty
  // object means that none of those in `all` may be sent.
  it.each([
    [apiConstants.CONFIG_ID, {}],
    [apiConstants.GET_CONTACT_INFORMATION, viewer],
    [apiConstants.GET_SUBSCRIPTION_DETAILS, {}],
    [apiConstants.LIST_BY_PLATFORM, profile],
    [apiConstants.HOME_BY_LINK_ID_RAIL('home'), profile],
    [apiConstants.HOME_CONTENT_BY_RAIL_ID('rail'), profile],
    [apiConstants.CONTENT_DETAIL_SERVICE_V2('movies', '1'), profile],
    [apiConstants.CHANNEL_DAY('1', 0), { ...profile, ...zone }],
    [apiConstants.CONTENT_CHANNEL_SERVICE('1'), { ...profile, ...zone }],
    [apiConstants.GET_USER_SUBSCRIPTION_DETAILS('1001'), { ...viewer, ...profile }],
    [apiConstants.OTP_SMART_CARD('1001'), { ...viewer, ...profile }],
    [apiConstants.GET_FAVOURITES, { ...viewer, ...profile }],
    [apiConstants.GET_CONTINUE_WATCHING_RAIL, { ...viewer, ...profile }],
    [apiConstants.UPDATE_CONTINUE_WATCHING_DATA, { ...viewer, ...profile }],
    [apiConstants.SET_LIKE_DISLIKE, { ...viewer, ...profile }],
  ])('of %s contain only the ids that it needs', async (path, expected) => {
    // Node's server gives header names in lower case, hence the spelling of the expected ones.
    const { data: headers } = await sendGetRequest<Record<string, string>>(path);
    expect(headers).toMatchObject({ platform: 'ANDROID', languagecode: 'swa', ...expected });
    // `toMatchObject` accepts additional headers, so unexpected ones are collected here. For a
    // path that needs just `profile`, finding `cp_id` or `x-timezone` would fail the test.
    const others = Object.keys(all).filter((name) => !(name in expected) && name in headers);
    expect(others).toEqual([]);
  });

  it('carry the token only on authenticated calls, and nothing to other servers', async () => {
    const own = await getRequestAuthenticated<object>(apiConstants.GET_FAVOURITES);
    expect(own.data).toHaveProperty('authorization', 'Bearer token');
    const open = await sendGetRequest<object>(apiConstants.GET_FAVOURITES);
    expect(open.data).not.toHaveProperty('authorization');
    // This is the same test server, but its address is written out in full instead of as a path
    // below the base address.
    const foreign = await sendGetRequest<object>(`${origin}/favourites`);
    expect(Object.keys(foreign.data)).toEqual(
      expect.not.arrayContaining(['cp_id', 'profileid', 'platform', 'tenant_identifier']),
    );
  });

  it('can contain any device name', async () => {
    const { data } = await sendPostRequestWithDeviceDetails<{ device_details: string }>(
      'login',
      {},
      {
        device_name: 'Asha’s 電話',
      },
    );
    expect(JSON.parse(data.device_details)).toMatchObject({ device_name: 'Asha’s 電話' });
  });
});

const general = t('something_went_wrong');

// After the HTTP status and the body come the expected `noAnswer` and the text for the viewer. The
// same kind of unreadable body is judged by its status: a web page with 502 is a server's failure,
// with 200 it counts as no answer.
it.each([
  ['a refusal', 200, '{"status":false,"message":"Not today"}', false, 'Not today'],
  [
    'a refusal whose code has a text',
    200,
    '{"status":false,"errorCode":"#ERR-100-300","message":"User exists"}',
    false,
    t('this_email_phone_already_exist'),
  ],
  ['a refusal without a message', 400, '{"status":false}', false, general],
  ['a server error', 500, '{"status":500,"error":"Internal"}', false, general],
  ["a broken server's page", 502, '<html>Bad Gateway</html>', false, general],
  ['a web page', 200, '<html>Sign in to the hotel</html>', true, general],
  ['cut-off JSON', 200, '{"status":true,"data":{"menu', true, general],
  ['an empty answer', 200, '', true, general],
  ['no answer', 0, '', true, general],
])('%s is a failure with a text for the viewer', async (_, status, body, noAnswer, text) => {
  // The catch turns the rejection into a value to inspect. Should the call succeed, `failure` is
  // the answer itself and the check of its name fails.
  const failure = await accepted(
    sendGetRequest(`trouble/${status}/${encodeURIComponent(body)}`),
  ).catch((reason) => reason);
  expect(failure).toMatchObject({ name: 'ServiceFailure', noAnswer });
  expect(failureText(failure)).toBe(text);
});

it('answers lose their null and empty fields', async () => {
  // `season` loses its only field but stays as an empty object: the empty text is removed, not the
  // record around it.
  const body = '{"status":true,"data":{"title":"Orbit Nine","actor":null,"season":{"id":""}}}';
  const { data } = await accepted(sendGetRequest(`trouble/200/${encodeURIComponent(body)}`));
  expect(data).toStrictEqual({ title: 'Orbit Nine', season: {} });
});
