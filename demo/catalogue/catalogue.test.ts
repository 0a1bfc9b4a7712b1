/** @jest-environment node */
import { issueTokens } from '../accounts/state';
import { said } from '../platform/languages';
import { createDemoPlatform, type DemoPlatform } from '../server';
import { channels } from './channels';
import { allEpisodes } from './contents';
import { titles } from './titles';

/**
 * Replaced before each test, so accounts, playback sessions and watch history don't carry over
 * from one test to the next.
 */
let platform: DemoPlatform;

beforeEach(async () => {
  platform = createDemoPlatform();
  await platform.listen();
});

afterEach(() => {
  // Some tests replace `Date.now`. Without the reset, the tests after them would run with a clock
  // that stands still.
  jest.restoreAllMocks();
  return platform.close();
});

/**
 * Issues tokens directly, without a password and without registering the device. The device limit
 * therefore plays no part in these tests, and each call starts a further session for the given
 * device id.
 */
const signIn = (deviceId = 'phone') => {
  const { accounts } = platform.state;
  const account = accounts.accounts[0];
  if (!account) throw new Error('The demo has no account');
  return issueTokens(accounts, { account, deviceId }).accessToken;
};

type Options = { token?: string; headers?: Record<string, string> };

/**
 * Returns the body whatever the HTTP status is, so tests recognise a refusal by `status` in the
 * JSON. The body is left out when undefined, because `fetch` rejects a GET request that has one.
 */
const call = async (method: string, place: string, body?: unknown, options: Options = {}) => {
  const { token, headers } = options;
  const response = await fetch(platform.url + place, {
    method,
    headers: { ...headers, ...(token && { Authorization: `Bearer ${token}` }) },
    body: body === undefined ? undefined : JSON.stringify(body),
  });
  return response.json();
};

const details = async (type: string, id: string) =>
  (await call('GET', `content-detail-service/pub/v2/${type}/${id}`)).data.meta;

test('a page can be fetched in steps of ten rails, and every rail on it has items', async () => {
  const rails: { id: string; railType: string }[] = [];
  // The loop has no end condition of its own: it stops at the first empty page. With 24 rails, for
  // example, the pages have 10, 10 and 4 rails, and the one at offset 30 is empty. The total is
  // compared there, when all rails are collected.
  for (let offset = 0; ; offset += 10) {
    const place = `homescreen-service/pub/v1/rail-hierarchy/home?limit=10&offset=${offset}`;
    const { data } = await call('GET', place);
    if (data.results.length === 0) {
      expect(rails).toHaveLength(data.totalResults);
      break;
    }
    rails.push(...data.results);
  }
  expect(rails.length).toBeGreaterThan(20);

  for (const { id, railType } of rails) {
    const { data } = await call('GET', `homescreen-service/pub/v1/rail/${id}?offset=0&limit=100`);
    const { length } = data.results.contentList;
    // Short rails are sent without a total. If there is one, the limit of 100 has to be enough for
    // the whole rail.
    if (data.totalResults) expect(length).toBe(data.totalResults);
    // These rails depend on what a viewer has done. The requests carry no token, so they must be
    // empty, while all others must not be.
    const isViewersOwn = ['FAVOURITE', 'LIVE_FAVOURITE', 'CONTINUE_WATCHING'].includes(railType);
    // The id is on both sides only so that a failure shows which rail it was.
    expect([id, length > 0]).toEqual([id, !isViewersOwn]);
  }
});

test.each(['eng', 'swa'])(
  'each genre of the genre rail is a search filter (%s)',
  async (languageCode) => {
    // Both lists are requested in the same language, because the app can only match a genre to a
    // filter by its translated text.
    const ask = (place: string) => call('GET', place, undefined, { headers: { languageCode } });
    const strip = await ask('homescreen-service/pub/v1/see-all?id=genres');
    const { filters } = (await ask('custom-search/search/filters')).data;
    type Named = { name: string; filters: { label: string }[] };
    const genres = filters.find(({ name }: Named) => name === 'genres').filters;
    const labels = genres.map(({ label }: Named['filters'][number]) => label);
    for (const { title } of strip.data.contentEditorial) expect(labels).toContain(title);
  },
);

test('every picture of a card, a banner or a details page exists', async () => {
  // A set, because many rails show the same picture and one request for it is enough.
  const names = new Set<string>();
  const collect = (text: string) => {
    // The texts are JSON, so a path ends at the next quotation mark. This finds pictures in any
    // field, without a list of field names that would need care.
    for (const [name] of text.matchAll(/pictures\/[^"]+/g)) names.add(name);
  };
  // Hides the imported `titles` within this test. It maps ids to content types, so a title that is
  // in several rails has its details fetched once.
  const titles = new Map<string, string>();
  for (const page of ['home', 'movies', 'series', 'sports', 'live', 'radio']) {
    const place = `homescreen-service/pub/v1/rail-hierarchy/${page}?limit=40`;
    const { data } = await call('GET', place);
    for (const { id } of data.results) {
      const rail = await call('GET', `homescreen-service/pub/v1/rail/${id}?limit=100`);
      collect(JSON.stringify(rail));
      for (const { id, contentType } of rail.data.results.contentList) {
        // Items of other types, such as channels, are left out, because their details aren't
        // requested below.
        if (contentType === 'movies' || contentType === 'series') titles.set(id, contentType);
      }
    }
  }
  for (const [id, type] of titles) collect(JSON.stringify(await details(type, id)));
  const guide = `content-detail-service/pub/v1/mybox/${Date.now()}?limit=100`;
  collect(JSON.stringify(await call('GET', guide)));
  // Guards the test itself: if the pattern stopped matching, there would be no names and the last
  // check would pass without testing anything.
  expect(names.size).toBeGreaterThan(100);
  // Gives an empty array for a picture that exists. `flat` removes these, so a failure lists just
  // the names of the missing pictures.
  const isMissing = async (name: string) =>
    (await fetch(platform.url + name, { method: 'HEAD' })).ok ? [] : name;
  expect((await Promise.all([...names].map(isMissing))).flat()).toEqual([]);
});

test('an open series lists its episodes in groups, other series by season', async () => {
  const { episodeDetails } = await details('series', 'daily-kitchen');
  // Groups of 20 divide 45 episodes into 1-20, 21-40 and a last group of 5, which the request with
  // offset 40 then has to return.
  expect(episodeDetails).toMatchObject({
    episodeCount: 45,
    episodeOffset: '20',
    episodeGrouping: ['1-20', '21-40', '41-45'],
  });
  const last = 'content-detail-service/pub/v2/series_episode/daily-kitchen?limit=20&offset=40';
  expect((await call('GET', last)).data.meta.episodeDetails).toHaveLength(5);

  const { seasonList } = await details('series', 'dark-tides');
  const [, second] = seasonList;
  const season = `content-detail-service/pub/v2/season_episode/${second.id}?limit=20&offset=0`;
  const episodes = (await call('GET', season)).data.meta.episodeDetails;
  // The platform sends the episode count of a season as text, so the length is turned into text as
  // well.
  expect(`${episodes.length}`).toBe(second.episodeCount);
  expect(episodes[0]).toMatchObject({ seasonNumber: '2', episodeNumber: '1' });

  const next = (id: string) => call('GET', `content-detail-service/pub/v1/episode/${id}/NEXT`);
  const { data } = await next('dark-tides-s1-e12');
  // The first season ends with episode 12, so the next episode has to be the first of season two.
  // After the last episode of that season there is no `meta` at all.
  expect(data.meta.contentId).toBe(episodes[0].contentId);
  expect((await next(episodes.at(-1).contentId)).data.meta).toBeUndefined();
});

test('continue watching keeps one entry for a series and forgets what was finished', async () => {
  const token = signIn();
  const report = (contentId: string, watchDuration: number) =>
    call(
      'POST',
      'subscriber-activity-producer/v3/subscriber-continue-watch',
      { contentId, watchDuration, contentType: 'VOD' },
      { token },
    );
  const begun = 'subscriber-event-service/v3/continue-watch/';
  const listed = async () => {
    const { data } = await call('GET', `${begun}continue?limit=20&offset=0`, undefined, { token });
    expect(data.historyCount).toBe(`${data.contentHistories.length}`);
    return data.contentHistories.map(
      ({ contentEditorial }: { contentEditorial: { id: string } }) => contentEditorial.id,
    );
  };

  await report('harbour-lights', 48);
  await report('dark-tides-s1-e1', 30);
  await report('dark-tides-s1-e2', 5);
  // The latest report comes first. The second episode has taken the place of the first one, so the
  // series has one entry although two episodes were begun.
  expect(await listed()).toEqual(['dark-tides-s1-e2', 'harbour-lights']);

  await call('DELETE', begun, { contentId: 'harbour-lights', contentType: 'VOD' }, { token });
  expect(await listed()).toEqual(['dark-tides-s1-e2']);

  const { data } = await call('GET', `${begun}content/recent/dark-tides`, undefined, { token });
  // Unlike the list above, the history of a single series keeps both episodes. `primary` marks the
  // one reported last, which is the one in the list.
  expect(data.contentHistories).toMatchObject([
    { primary: false, progress: 31, contentEditorial: { episodeNo: 1 } },
    { primary: true, contentEditorial: { episodeNo: 2 } },
  ]);
});

test('a deleted profile can not read the list of another one', async () => {
  const token = signIn();
  const listOf = (profileid: string) =>
    call('GET', 'subscriber-event-service/v3/favourites', undefined, {
      token,
      headers: { profileid },
    });
  // A profile that the account has, as a contrast to the refusal below: it shows that the request
  // itself is right and that only the profile id makes the difference.
  expect(await listOf('502')).toMatchObject({ status: true });
  // The answer has to be a refusal without data. Falling back to another profile would show its
  // list.
  expect(await listOf('599')).toMatchObject({ status: false, data: null });
});

test('a second device may play only after the first one has stopped, signed out or gone offline', async () => {
  const { encryptedData } = await details('movies', 'harbour-lights');
  // Signs in again for every step, so the device id and not the token decides who is playing.
  const ask = (step: string, deviceId: string) =>
    call(
      'POST',
      `playback-session/v1/${step}`,
      { contentDtl: encryptedData, deviceId },
      { token: signIn(deviceId) },
    );

  expect((await ask('initialize', 'phone')).data.isSessionAlive).toBe(true);
  // Starting again on the same device is allowed, for example when the viewer switches to another
  // title.
  expect((await ask('initialize', 'phone')).status).toBe(true);
  expect((await ask('initialize', 'tablet')).status).toBe(false);
  // The tablet's player closes after its refusal, which must not end the phone's session.
  await ask('invalidate', 'tablet');
  expect((await ask('initialize', 'tablet')).status).toBe(false);
  await ask('invalidate', 'phone');
  expect((await ask('initialize', 'tablet')).status).toBe(true);
  // The token is new, but sign-out removes by device id, so it also ends the playback that the
  // tablet began with an earlier token.
  await call('POST', 'login/auth/v1/logout', {}, { token: signIn('tablet') });
  expect((await ask('initialize', 'phone')).status).toBe(true);

  // The phone has started playing and sends nothing more. Two minutes later it counts as offline,
  // and the tablet may take over. Tokens issued by `signIn` after the jump use the same shifted
  // clock, so they are valid.
  const later = Date.now() + 120_000;
  jest.spyOn(Date, 'now').mockImplementation(() => later);
  expect((await ask('initialize', 'tablet')).status).toBe(true);
});

test('a protected stream and its licence need the token', async () => {
  const { encryptedData, isDrm } = await details('movies', 'copper-vault');
  expect(isDrm).toBe(true);
  const { data } = await call(
    'POST',
    'drm-service/v1/auth-token',
    { contentDtl: encryptedData },
    { token: signIn() },
  );

  const stream = `${platform.url}media/v1/protected.mpd`;
  expect((await fetch(stream)).status).toBe(403);
  // The token is appended to the address as it is, so it has to bring its own separator.
  const manifest = await (await fetch(stream + data.cdnToken)).text();
  // The manifest has the key id as a UUID, but a licence request needs it as base64url. Without
  // its hyphens the UUID is 32 hex digits, which make 16 bytes and then 22 characters.
  const keyId = /default_KID="([^"]+)"/.exec(manifest)?.[1]?.replaceAll('-', '') ?? '';
  const kid = Buffer.from(keyId, 'hex').toString('base64url');

  const licence = (headers = {}) =>
    fetch(data.widevineLicenseServer, {
      method: 'POST',
      headers,
      body: JSON.stringify({ kids: [kid], type: 'temporary' }),
    });
  // The same request is sent with and without the header, so the refusal can only come from the
  // missing token.
  expect((await licence()).status).toBe(403);
  const answer = await licence({ 'nv-authorizations': data.authXmlToken });
  expect(await answer.json()).toMatchObject({ keys: [{ kty: 'oct', kid }] });
});

test.each([
  ['GMT+03:00', 3],
  ['GMT-08:00', -8],
  ['GMT+05:30', 5.5],
])(
  'the guide begins with what is on air and ends with the local day (%s)',
  async (timeZone, hours) => {
    const options = { headers: { 'X-TIMEZONE': timeZone } };
    const channel = 'content-detail-service/pub/v1/channel';
    const now = Date.now();
    const day = 86_400_000;
    // Numbers the local days: the offset is added before dividing. With GMT+03:00, 22:00 UTC is
    // 01:00 of the next local day and gives the next number.
    const dayOf = (time: number) => Math.floor((time + hours * 3_600_000) / day);
    // The start of the next local day, turned back into UTC by subtracting the offset. With
    // GMT+03:00 this is 21:00 UTC.
    const midnight = (dayOf(now) + 1) * day - hours * 3_600_000;
    const days = (await call('GET', `${channel}/mivo-news/dates`, undefined, options)).data.meta;
    // The dates begin with yesterday, so viewers can go back a day in the guide.
    expect(days.slice(0, 3).map(dayOf)).toEqual([-1, 0, 1].map((later) => dayOf(now) + later));

    const readDay = async (moment: number) => {
      const place = `${channel}-day/mivo-news/${moment}`;
      const showings = (await call('GET', place, undefined, options)).data.meta.channelDay;
      return { showings, first: showings[0], last: showings.at(-1) };
    };
    const today = await readDay(now);
    expect(today.first.eventStartUtc).toBeLessThanOrEqual(now);
    expect(today.first.eventEndUtc).toBeGreaterThan(now);
    expect(today.last.eventEndUtc).toBeGreaterThanOrEqual(midnight);
    // Together with the line above: the last programme begins before midnight and runs up to it or
    // past it, so the evening has no gap.
    expect(today.last.eventStartUtc).toBeLessThan(midnight);

    const tomorrow = await readDay(midnight);
    // A programme that runs across midnight belongs to both days, so tomorrow may begin with the
    // last one of today.
    expect(tomorrow.first.eventStartUtc).toBeLessThanOrEqual(midnight);
    // `slice(1)` moves the index by one, so `showings[index]` is the programme before `showing`.
    // Each one has to start exactly when that one ends.
    tomorrow.showings.slice(1).forEach((showing: { eventStartUtc: number }, index: number) => {
      expect(showing.eventStartUtc).toBe(tomorrow.showings[index].eventEndUtc);
    });

    // The id alone has to be enough to find the programme: this request names neither the channel
    // nor the time zone.
    const place = `content-detail-service/pub/v1/epg/${today.first.eventId}`;
    const { meta } = (await call('GET', place)).data;
    expect(meta.channelDay).toMatchObject([{ eventId: today.first.eventId }]);
  },
);

test('the current programmes end when they are ordered to, sooner or later than in the guide', async () => {
  const guide = 'content-detail-service/pub/v1';
  const now = Date.now();
  const minute = 60_000;
  // The list for a moment begins with what is on air then, so its first entry is the current
  // programme.
  const showingAt = async (time: number) =>
    (await call('GET', `${guide}/channel-day/mivo-news/${time}`)).data.meta.channelDay[0];
  const current = await showingAt(now);
  const next = await showingAt(current.eventEndUtc);

  // The order is in seconds, here two hours. The checks look one minute before and one minute
  // after that end.
  await platform.control({ programmeEndsIn: 120 * 60 });
  expect((await showingAt(now + 119 * minute)).eventId).toBe(current.eventId);
  const later = await showingAt(now + 121 * minute);
  expect(later.eventStartUtc).toBeGreaterThanOrEqual(now + 120 * minute);
  const { meta } = (await call('GET', `${guide}/epg/${later.eventId}`)).data;
  // The lookup by id has to use the shifted times too, or it would contradict the guide of the
  // channel.
  expect(meta.channelDay[0].eventStartUtc).toBe(later.eventStartUtc);

  // Starts from the plain guide again, so that `next`, which was read before any order, is the
  // expected programme.
  await platform.control({ startOver: true, programmeEndsIn: 0 });
  expect((await showingAt(now + minute)).eventId).toBe(next.eventId);
  // Without `startOver`, the order adds to the one before: it ends `next` as well, and a third
  // programme has to be on air.
  await platform.control({ programmeEndsIn: 0 });
  expect([current.eventId, next.eventId]).not.toContain((await showingAt(now + minute)).eventId);
});

test('a live channel plays on, and repeats its film seamlessly', async () => {
  const readPlaylist = async () => {
    const text = await (await fetch(`${platform.url}media/v1/mivo-news/video-240.m3u8`)).text();
    // Reads the positions of the fragments from the playlist, where each has a line of its own,
    // such as video-240/57.m4s.
    return [...text.matchAll(/^video-240\/(\d+)\.m4s$/gm)].map(([, position]) => Number(position));
  };
  const before = await readPlaylist();
  // A fragment lasts 1.92 seconds, so 19.2 seconds later the playlist has to begin exactly 10
  // fragments further on.
  const later = Date.now() + 19_200;
  jest.spyOn(Date, 'now').mockImplementation(() => later);
  const after = await readPlaylist();
  expect(after[0]).toBe((before[0] ?? 0) + 10);

  const readStart = async (position: number) => {
    const place = `${platform.url}media/v1/mivo-news/video-240/${position}.m4s`;
    const fragment = Buffer.from(await (await fetch(place)).arrayBuffer());
    // Reads the decode time from the `tfdt` box of the MP4 fragment. The match is at the four
    // letters of its type, and four bytes with version and flags follow, hence 8. The time is read
    // as 64 bits, which the box has in version 1.
    return Number(fragment.readBigUInt64BE(fragment.indexOf('tfdt') + 8));
  };
  const starts = await Promise.all(before.slice(0, 12).map(readStart));
  const steps = starts.slice(1).map((start, index) => start - (starts[index] ?? 0));
  // All steps must be 1.92 seconds at 12800 ticks a second, which is 24576. The set allows no
  // other value, so a jump in time where the film repeats would fail.
  expect(new Set(steps)).toEqual(new Set([1.92 * 12800]));
});

// The cases cover misspelled words, an unfinished word, the title of an episode, a channel and a
// translated genre.
test.each([
  ['harbor lihgts', 'MOVIES', 'Harbour Lights'],
  ['dark tid', 'SERIES', 'Dark Tides'],
  ['high water', 'EPISODES', 'High Water'],
  ['mivo news', 'LIVE TV', 'Mivo News'],
  // By its genre, in Swahili.
  ['watoto', 'SERIES', 'Tembo & Friends'],
])('search for "%s" finds %s: %s', async (searchQuery, group, title) => {
  const place = 'custom-search/search/global-content-search';
  const body = { searchQuery, pageNumber: 1, size: 20 };
  const { data } = await call('POST', place, body, { headers: { languageCode: 'swa' } });
  // Checks the first result of the expected group only. Other groups may have results too, since a
  // tolerant search can match more than one title.
  expect(data[group].contents[0].title).toBe(title);
});

// Text in another script, punctuation and an emoji must not match everything, which could happen
// if nothing searchable is left of them.
test.each(['שלום', '?', '😀'])('search for "%s" finds nothing', async (searchQuery) => {
  const place = 'custom-search/search/global-content-search';
  const { data } = await call('POST', place, { searchQuery, pageNumber: 1, size: 20 });
  // Groups without results are left out, so the answer is an empty object and not a list of empty
  // groups.
  expect(data).toEqual({});
});

test('each page of search results has the total, and filters apply to all of them', async () => {
  const ask = async (body: object) =>
    (
      await call('POST', 'custom-search/search/global-content-search', {
        searchQuery: 'a',
        ...body,
      })
    ).data;
  const first = await ask({ pageNumber: 1, size: 20 });
  const second = await ask({ pageNumber: 2, size: 20 });
  const contents = [...first.MOVIES.contents, ...second.MOVIES.contents];
  expect(second.MOVIES.count).toBe(first.MOVIES.count);
  // Two pages of 20 have to contain every film once. A title that was on both pages, or on
  // neither, would make the number of different ids smaller than the count.
  expect(new Set(contents.map(({ id }) => id)).size).toBe(first.MOVIES.count);

  const free = await ask({ genres: ['COMEDY'], contentType: ['SERIES'], promotionType: 'FREE' });
  // The three filters apply together. The type filter must remove whole groups, not just empty
  // them.
  expect(Object.keys(free)).toEqual(['SERIES']);
  expect(free.SERIES.contents.map(({ id }: { id: string }) => id)).toEqual(['mama-zawadi']);
});

test('every description is translated', () => {
  // Collects the descriptions from the data itself, so newly added titles, episodes and programmes
  // are checked without a change here.
  const descriptions = [
    ...titles.map(({ description }) => description),
    ...allEpisodes.map(({ episode }) => episode[1]),
    ...channels.flatMap(({ description, programmes }) => [
      description,
      ...programmes.map((programme) => programme[2]),
    ]),
  ];
  // In lower case, because `said` gets these headers directly. In a real request, Node.js turns
  // the header names into lower case.
  const swahili = { headers: { languagecode: 'swa' } };
  // A text that comes back unchanged counts as untranslated. Empty descriptions are skipped, and a
  // failure lists the texts that still need a translation.
  expect(descriptions.filter((text) => text && said(text, swahili) === text)).toEqual([]);
});
