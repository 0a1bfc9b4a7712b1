/** @jest-environment node */
import { mkdtempSync, writeFileSync } from 'node:fs';
import { request } from 'node:http';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { encipher } from './accounts/secrets';
import { passwordKey } from './keys';
import { createDemoPlatform, type DemoPlatform } from './server';

const appFolder = mkdtempSync(path.join(tmpdir(), 'app-'));
writeFileSync(path.join(appFolder, 'index.html'), '<title>Mivo</title>');
// These pairs are expected back as response headers on the app's pages.
writeFileSync(path.join(appFolder, 'headers.json'), '{"X-Frame-Options":"SAMEORIGIN"}');
// Each digit equals its own byte offset, so the text of a partial response shows which bytes were
// sent.
writeFileSync(path.join(appFolder, 'clip.mp4'), '0123456789');
writeFileSync(path.join(appFolder, 'entry.js'), 'x'.repeat(5000));

let platform: DemoPlatform;

beforeEach(async () => {
  // Tests change the password, PIN and devices of the same accounts, so each one starts with a new
  // platform.
  platform = createDemoPlatform({ appFolder });
  await platform.listen();
});

afterEach(() => {
  // Puts back the real Date.now after `later`; otherwise the following tests would run with a
  // stopped clock.
  jest.restoreAllMocks();
  return platform.close();
});

type Options = { token?: string; device?: string };

const call = async (method: string, place: string, body?: unknown, options: Options = {}) => {
  // Requests count as coming from one phone unless a test names another device, as the television
  // test does.
  const { token, device = 'my-phone' } = options;
  const response = await fetch(platform.url + place, {
    method,
    headers: {
      device_details: JSON.stringify({ device_id: device, platform: 'ANDROID' }),
      ...(token && { Authorization: `Bearer ${token}` }),
    },
    body: body === undefined ? undefined : JSON.stringify(body),
  });
  // Puts the HTTP status next to the envelope's fields, so one toMatchObject can check both. The
  // body must be JSON, or this rejects.
  return { httpStatus: response.status, ...(await response.json()) };
};

/**
 * The key is kept as base64 and has to be decoded to bytes first. Login, sign-up and reset send
 * passwords in this form, while the change-password test sends them as plain text.
 */
const secret = (text: string) => encipher(text, Buffer.from(passwordKey, 'base64'));

const viewer = 'viewer@example.com';

const signIn = (email = viewer, password = 'Mivo1234', options?: Options) =>
  call('POST', 'login/auth/v1/pub/login', { email, password: secret(password) }, options);

const sendCode = (email: string) => call('POST', 'login/auth/v1/pub/create-otp', { email });

/**
 * Requests a code and confirms it at once. The response carries the proof for the next step:
 * `userToken` for FORGOT, `encryptedData` and `otpRequestId` for UPDATE_PROFILE. After SIGN_UP the
 * tests pass nothing on, as the platform itself remembers the confirmed address.
 */
const confirmCode = async (flowType: string, email: string, token?: string) => {
  await sendCode(email);
  const body = { email, flowType, otp: '123456' };
  return call('POST', 'login/auth/v1/pub/confirm-otp', body, { token });
};

const later = (minutes: number) => {
  // Computed before the mock is set, as calling Date.now inside it would recurse. The clock then
  // stands still, and a second call counts from the mocked time: later(61) and then later(2) end
  // 63 minutes after the start.
  const then = Date.now() + minutes * 60_000;
  jest.spyOn(Date, 'now').mockImplementation(() => then);
};

const profilesOf = (token: string) =>
  call('GET', 'login/v1/profile/1001/list', undefined, { token });

test('a session outlives its access token, also when two tabs refresh it at once', async () => {
  // Differs from the right password only in the case of its first letter.
  expect(await signIn(viewer, 'mivo1234')).toMatchObject({
    status: false,
    errorCode: '#ERR-100-309',
  });
  const { accessToken, refreshToken } = (await signIn()).data;
  expect((await profilesOf(accessToken)).data.profiles).toHaveLength(3);

  later(61);
  expect(await profilesOf(accessToken)).toMatchObject({ httpStatus: 401, status: false });
  const refresh = () => call('POST', 'login/auth/v1/pub/refresh-token', { refreshToken });
  // Both requests carry the same refresh token, and each must lead to a working access token. If
  // the first use made the token invalid at once, the slower tab would lose its session.
  for (const { data } of await Promise.all([refresh(), refresh()])) {
    expect((await profilesOf(data.accessToken)).status).toBe(true);
  }

  // Now 63 minutes after sign-in: the refresh token that still worked twice at 61 minutes is
  // refused.
  later(2);
  expect(await refresh()).toMatchObject({ httpStatus: 401, status: false });
});

test('a code can be sent again three times, and only a few wrong codes are accepted', async () => {
  const messages = [];
  // The first round sends the original code and the other three are resends, hence "3 of 3". The
  // sends are awaited one by one to keep the messages in order.
  for (let time = 0; time < 4; time += 1) messages.push((await sendCode(viewer)).message);
  expect(messages.at(-1)).toBe('Verification code resend 3 of 3');
  expect((await sendCode(viewer)).errorCode).toBe('#ERR-100-303');

  const guess = { email: viewer, flowType: 'SIGN_IN', otp: '654321' };
  const codes = [];
  for (let time = 0; time < 5; time += 1) {
    codes.push((await call('POST', 'login/auth/v1/pub/confirm-otp', guess)).errorCode);
  }
  // The fourth wrong code still gets the ordinary error; the fifth gets the one for too many
  // attempts.
  expect(codes.slice(-2)).toEqual(['#ERR-100-302', '#ERR-100-307']);
});

test('new accounts and new addresses need a confirmed code and must be free', async () => {
  const guest = { email: 'new@example.com', name: 'New', password: secret('Karibu12') };
  const signUp = () => call('POST', 'login/auth/v1/pub/create-user', guest);
  expect((await signUp()).errorCode).toBe('#ERR-100-304');
  await confirmCode('SIGN_UP', guest.email);
  const token = (await signUp()).data.accessToken;
  // The same request again: the address now belongs to an account, which is a different error from
  // a missing confirmation.
  expect((await signUp()).errorCode).toBe('#ERR-100-300');

  const change = (email: string) => call('POST', 'login/v1/contact', { email }, { token });
  expect((await change('other@example.com')).errorCode).toBe('#ERR-100-304');
  await confirmCode('SIGN_UP', 'other@example.com');
  expect((await change('other@example.com')).status).toBe(true);
  // Confirms the code first, so that the refusal can only come from the address being in use.
  await confirmCode('SIGN_UP', viewer);
  expect((await change(viewer)).errorCode).toBe('#ERR-100-300');
});

test('neither a change nor a reset takes the old password for a new one', async () => {
  const token = (await signIn()).data.accessToken;
  const change = (newPassword: string) =>
    call(
      'POST',
      'login/auth/v1/change-password',
      { oldPassword: 'Mivo1234', newPassword, confirmPassword: newPassword },
      { token },
    );
  expect((await change('Mivo1234')).errorCode).toBe('#ERR-100-316');
  expect((await change('Karibu12')).status).toBe(true);

  // From here on 'Karibu12' is the current password, so it is the one the reset has to refuse.
  const userResetToken = (await confirmCode('FORGOT', viewer)).data.userToken;
  const reset = (password: string, proof = userResetToken) =>
    call('POST', 'login/auth/v1/pub/reset-password', {
      email: viewer,
      password: secret(password),
      userResetToken: proof,
    });
  expect((await reset('Karibu12')).errorCode).toBe('#ERR-100-316');
  // Whoever has no code learns nothing about the password.
  expect((await reset('Karibu12', 'made-up')).errorCode).toBe('#ERR-100-304');
  // Uses the same proof as the first refused reset, so a refused password must not use the proof
  // up.
  expect((await reset('Karibu34')).status).toBe(true);
});

test('a PIN opens its profile and is changed with the proof of the old one', async () => {
  const token = (await signIn()).data.accessToken;
  const pin = (step: string, body: object) =>
    call('POST', `login/v1/profile/1001/pin/503${step}`, body, { token });
  expect((await pin('/validate', { pin: '0000' })).status).toBe(false);
  // The data of a successful validation is spread into the change request as it is, so the test
  // doesn't depend on the proof's field names.
  const proof = (await pin('/validate', { pin: '1234' })).data;
  expect((await pin('/change', { pin: '4321', ...proof })).status).toBe(true);
  // The proof has been spent on the first change. That '4321' is still valid afterwards shows that
  // '9999' was not stored.
  expect((await pin('/change', { pin: '9999', ...proof })).status).toBe(false);
  expect((await pin('/validate', { pin: '4321' })).status).toBe(true);
  // The new PIN must not appear anywhere in the profile list, whatever field it might be in.
  expect(JSON.stringify(await profilesOf(token))).not.toContain('4321');
});

test('profiles are added and deleted with a confirmed code', async () => {
  const token = (await signIn()).data.accessToken;
  const change = async (method: string, step: string, body = {}) => {
    // Gets a new confirmation for each change, then sends it under the names that the profile
    // routes expect: `encryptedData` as `token` and `otpRequestId` as `requestId`.
    const { data } = await confirmCode('UPDATE_PROFILE', viewer, token);
    const proof = { token: data.encryptedData, requestId: data.otpRequestId };
    return call(method, `login/v1/profile/1001/${step}`, { ...body, ...proof }, { token });
  };
  const unproven = { profileName: 'Juma' };
  expect(await call('POST', 'login/v1/profile/1001/add', unproven, { token })).toMatchObject({
    errorCode: '#ERR-100-304',
  });
  const { data } = await change('POST', 'add', { profileName: 'Juma', genre: ['Comedy'] });
  const { profiles } = (await profilesOf(token)).data;
  // Whatever fields `add` returned must also be in the list. The request says `genre`, but the
  // profile has `genres`.
  expect(profiles).toContainEqual(
    expect.objectContaining({ ...data, profileName: 'Juma', genres: ['Comedy'] }),
  );
  expect((await change('DELETE', `delete/${data.id}`)).status).toBe(true);
  // This request has a valid proof too, so profile 501 is refused for itself and not for a missing
  // code.
  expect((await change('DELETE', 'delete/501')).status).toBe(false);
});

test('at the device limit only removing a device leads to a session', async () => {
  const full = await signIn('full@example.com');
  // A successful status together with an error code: the password was right, but the token given
  // here is limited. The device list answers it with 401, and remove-device accepts it.
  expect(full).toMatchObject({ status: true, errorCode: '#ERR-100-125' });
  const { accessToken: token, deviceList } = full.data;
  const devices = 'device-management/v1/app/subscriber/1002/device';
  expect((await call('GET', devices, undefined, { token })).httpStatus).toBe(401);

  const deviceId = deviceList.data[0].device_id;
  const { data } = await call('POST', 'login/auth/v1/remove-device', { deviceId }, { token });
  const left = await call('GET', devices, undefined, { token: data.accessToken });
  const ids = left.data.map((device: { device_id: string }) => device.device_id);
  // Removing a device also registers the one that asked, which is the default device of `call`.
  expect(ids).toContain('my-phone');
  expect(ids).not.toContain(deviceId);
});

test('a television signs in with the code that a phone confirmed', async () => {
  const television = { device: 'my-television' };
  // Sends neither a token nor the code, so the platform can only recognise the television by its
  // device id.
  const poll = () => call('GET', 'login/v1/smart-tv/pub/status', undefined, television);
  const shown = await call('GET', 'login/v1/smart-tv/pub/code', undefined, television);
  expect((await poll()).status).toBe(false);
  const token = (await signIn()).data.accessToken;
  const confirm = (code: string) => call('POST', 'login/v1/smart-tv/validate', { code }, { token });
  await confirm(shown.data.code);
  const paired = await poll();
  expect(paired).toMatchObject({ status: true, successCode: '#SUC-100-163' });
  expect((await profilesOf(paired.data.accessToken)).status).toBe(true);

  const next = await call('GET', 'login/v1/smart-tv/pub/code', undefined, television);
  // Five wrong codes, "0" to "4", use up the attempts, so even the right code is refused after
  // them.
  for (let guess = 0; guess < 5; guess += 1) await confirm(`${guess}`);
  expect((await confirm(next.data.code)).message).toBe('Too many wrong codes');
});

test('unknown requests, outdated keys and ordered failures get the responses of a real platform', async () => {
  expect(await call('GET', 'no/such/call')).toMatchObject({
    httpStatus: 404,
    status: false,
    message: expect.any(String),
  });

  const configuration = 'config-service/pub/v1/platform-configs';
  const [{ data: before }] = (await call('GET', configuration)).data;
  // Replaces the API key, which makes the one read above outdated, and orders a failure for the
  // menu path.
  await call('POST', 'demo/control', { apiKey: 'next', fail: { path: 'menu', with: 503 } });
  const fromOtherSite = { method: 'POST', headers: { Origin: 'https://other.example' } };
  expect((await fetch(`${platform.url}demo/control`, fromOtherSite)).status).toBe(403);
  const headers = { 'x-api-key': before.apiKey };
  expect((await fetch(`${platform.url}content-detail-service/v1/avatar`, { headers })).status).toBe(
    403,
  );
  // The configuration still accepts the outdated key, since this is where a client reads the
  // current one.
  expect((await fetch(platform.url + configuration, { headers })).status).toBe(200);

  const menu = 'homescreen-service/pub/v2/menu/list/platformId';
  expect((await call('GET', menu)).httpStatus).toBe(503);
  // The ordered failure applies once: the same request succeeds the second time.
  expect((await call('GET', menu)).data.menuDataList[0].defaultTabName).toBe('Home');
});

test("serves the app's pages, parts of a film and compressed scripts, but no files outside of its folders", async () => {
  const read = async (place: string, headers = {}) => {
    const response = await fetch(platform.url + place, { headers });
    return { response, text: await response.text() };
  };
  // The folder has no such file, so a page address within the app must be answered with
  // index.html.
  const page = await read('app/details/movies/night-ferry');
  expect(page.text).toContain('Mivo');
  expect(page.response.headers.get('x-frame-options')).toBe('SAMEORIGIN');

  const part = await read('app/clip.mp4', { Range: 'bytes=2-4' });
  // Both ends of a range are inclusive, so 2-4 is three bytes. The "-3" below asks for the last
  // three.
  expect(part.text).toBe('234');
  expect(part.response.headers.get('content-range')).toBe('bytes 2-4/10');
  expect((await read('app/clip.mp4', { Range: 'bytes=-3' })).text).toBe('789');

  const script = await read('app/entry.js', { 'Accept-Encoding': 'br' });
  expect(script.response.headers.get('content-encoding')).toBe('br');
  // `fetch` has already decompressed the body, so the length is that of the original file.
  expect(script.text).toHaveLength(5000);

  // `fetch` would normalise this address before sending it.
  const { port } = new URL(platform.url);
  const status = await new Promise((resolve) => {
    // The slashes are encoded as %2f, so the path climbs out of the folder only once it is
    // decoded.
    const outside = { port, path: '/artwork/..%2f..%2fpackage.json' };
    request(outside, (response) => resolve(response.statusCode)).end();
  });
  expect(status).toBe(404);
});

test('answers in the language of the request', async () => {
  const ask = async (place: string, body?: object, platformName = 'android') => {
    // Without a body this is a GET, and JSON.stringify(undefined) gives undefined, so `fetch`
    // sends none.
    const method = body ? 'POST' : 'GET';
    const headers = { languageCode: 'swa', platform: platformName };
    const answer = await fetch(platform.url + place, {
      method,
      headers,
      body: JSON.stringify(body),
    });
    return answer.json();
  };
  const { message } = await ask('login/auth/v1/pub/login', {
    email: viewer,
    password: secret('mivo1234'),
  });
  expect(message).toMatch(/^Nenosiri si sahihi. Umebakiwa na majaribio \d.$/);
  const { data } = await ask('content-detail-service/pub/v2/movies/harbour-lights');
  expect(data.meta.genre).toEqual(['Drama', 'Mapenzi']);
  expect(data.meta.description).toMatch(/^Mlinzi wa mwisho/);
  // Profiles save these names, so they are the same in all languages.
  const [configuration] = (await ask('config-service/pub/v1/platform-configs')).data;
  expect(configuration.data.config.genre).toContain('Crime');

  const sportsOn = async (device: string) => {
    const rail = await ask('homescreen-service/pub/v1/rail/sport-categories', undefined, device);
    return rail.data.results.contentList;
  };
  // The same sport has a different shape for each platform: the name is in `title` for android and
  // in `content.name` for ANDROID_TV. Both must be translated.
  expect((await sportsOn('android'))[0].title).toBe('soka');
  expect((await sportsOn('ANDROID_TV'))[0].content.name).toBe('soka');
});
