/*
 * Follows tracks from what a stream reports to what gets selected: `listTracks` builds the lists,
 * and `chooseTracks` picks from them by the viewer's wishes. Most tests call these functions
 * directly with small hand-written streams. The last one goes through `wantTracks` and
 * `offerTracks` with a control store and a demo server.
 */
import platformFlags from '#/platform/flags';
import { createDemoPlatform } from '../../../demo/server';
import { createOnDemandControl } from '../controlStore';
import type { AudioEntry } from './entries';
import { fetchHLSPlaylist } from './hlsQualities';
import { offerTracks, wantTracks } from './offerTracks';
import { chooseTracks, listTracks, selectionOf, type TrackLists, wishesOf } from './trackLists';

const stream = {
  audioTracks: [
    { index: 0, language: 'eng', title: 'one' },
    { index: 1, language: 'swa', title: 'two' },
  ],
  textTracks: [
    { index: 0, language: 'en' },
    { index: 1, language: 'sw' },
    { index: 2, language: '' },
  ],
  videoTracks: [
    { trackId: 'video_480p', bitrate: 1000 },
    { trackId: 'video_720p', bitrate: 4700 },
    { trackId: 'other_480p', bitrate: 1500 },
    { height: 240, bitrate: 300 },
  ],
};

test('lists languages by name, and each video height with its highest bit rate', () => {
  const { audioTracks, textTracks, videoTracks } = listTracks(stream, { swa: 'Kiswahili' });
  expect(audioTracks.map(({ title }) => title)).toEqual(['one', 'Kiswahili']);
  // "Off" is added in front, the track with an empty language is dropped, and "en" has neither a
  // mapped name nor a title.
  expect(textTracks.map(({ language, title }) => [language, title])).toEqual([
    ['none', 'Off'],
    ['en', undefined],
    ['sw', 'Kiswahili'],
  ]);
  // The first entry is automatic quality with the highest bit rate of all. The two 480p tracks
  // merge into one that keeps max(1000, 1500) = 1500.
  expect(videoTracks.map(({ height, bitrate }) => [height, bitrate])).toEqual([
    ['', 4700],
    [240, 300],
    [480, 1500],
    [720, 4700],
  ]);
});

test.each([
  ['1:English_2:program_audio', 'English'],
  ['Swahili_Audio_1', 'Swahili'],
  ['subs:English:2', 'English'],
  ['Unknown', 'default'],
  ['1/2', 'default'],
  ['Commentary', 'Commentary'],
  ['', undefined],
])('a track with the title "%s" is offered as %s', (title, name) => {
  const track = { index: 0, language: 'eng', title };
  const { audioTracks, textTracks } = listTracks({ audioTracks: [track], textTracks: [track] });
  // Without a map of language names, the cleaned title is the only source of a name. Subtitles are
  // read at 1 because "Off" takes place 0.
  expect([audioTracks[0]?.title, textTracks[1]?.title]).toEqual([name, name]);
});

// Each expected value is the stream's own code, so "sw" and "swa" both select "swa" for audio and
// "sw" for subtitles.
test.each([
  ['nothing', {}, ['eng', 'none', '']],
  ['Swahili by its two-letter code', { audio: 'sw', subtitles: 'sw' }, ['swa', 'sw', '']],
  ['Swahili by its three-letter code', { audio: 'swa', subtitles: 'swa' }, ['swa', 'sw', '']],
  [
    'languages and a quality that the stream lacks',
    { audio: 'fra', subtitles: 'fra', quality: '1080P' },
    ['eng', 'none', ''],
  ],
  ['a quality', { quality: '480P' }, ['eng', 'none', 480]],
  ['automatic quality', { quality: 'Auto' }, ['eng', 'none', '']],
])(
  'chooses the tracks for a profile that asks for %s',
  (_, { audio, subtitles, quality }: Record<string, string>, chosen) => {
    const wanted = wishesOf({
      audioLanguage: audio,
      subtitleLanguage: subtitles,
      videoQuality: quality,
    });
    const tracks = chooseTracks(listTracks(stream), wanted);
    expect([
      tracks.selectedAudioTrack.value,
      tracks.selectedTextTrack.value,
      tracks.selectedVideoTrack.height,
    ]).toEqual(chosen);
  },
);

test('several tracks in one language keep their own names, and the next episode keeps the choice', () => {
  const described = { language: 'eng', title: 'English with description' };
  const main = { language: 'eng', title: '1:English_2:program_audio' };
  const swahili = { language: 'swa', title: 'two' };
  // The index follows the order of the arguments, so the same track can get another index in each
  // episode.
  const episodeWith = (...tracks: (typeof main)[]) =>
    listTracks(
      { audioTracks: tracks.map((track, index) => ({ ...track, index })) },
      { en: 'English', sw: 'Kiswahili' },
    );
  const { audioTracks } = episodeWith(main, described, swahili, main);
  // Swahili is alone in its language and takes the mapped name. The three English tracks keep
  // their own titles, and the repeated one is numbered.
  expect(audioTracks.map(({ title }) => title)).toEqual([
    'English',
    'English with description',
    'Kiswahili',
    'English 2',
  ]);
  // The selection only carries a title because other tracks share its language; that title is what
  // finds the track in the next episode.
  const { value, title } = selectionOf(audioTracks[1] as AudioEntry, audioTracks);
  const wanted = { audioLanguage: value, audioTitle: title };
  const indexIn = (lists: TrackLists) => chooseTracks(lists, wanted).selectedAudioTrack.index;
  expect(indexIn(episodeWith(swahili, main, described))).toBe(2);
  // No title matches here, so the first English track is taken. It still has an index, as two
  // tracks are English.
  expect(indexIn(episodeWith(swahili, main, main))).toBe(1);
  // A single English track is identified by its language alone, so the selection has no index.
  expect(indexIn(episodeWith(main, swahili))).toBeUndefined();
});

test('a stream that names no tracks gets one entry in each list', () => {
  const lists = listTracks({});
  expect(Object.values(lists).map((list) => list.length)).toEqual([1, 1, 1]);
  // The selection also holds the unmet wish for Swahili in `wanted`, which a partial match
  // ignores.
  expect(chooseTracks(lists, { audioLanguage: 'swa' })).toMatchObject({
    selectedAudioTrack: { value: 'originalAudio' },
    selectedTextTrack: { value: 'none' },
    selectedVideoTrack: { type: 'auto' },
  });
});

test('an iPhone finds the preferred quality in the playlist, unless that can not be fetched', async () => {
  const platform = createDemoPlatform();
  const address = `${await platform.listen()}media/v1/feature.m3u8`;
  const tracks = await fetchHLSPlaylist(address);
  const control$ = createOnDemandControl();
  // Has to come before `offerTracks`, which reads the wanted height back from the store.
  wantTracks(control$, { videoHeight: 240 });
  const flag = jest.replaceProperty(platformFlags, 'isIOS', true);
  // The event has no video tracks, so the first offer falls back to automatic quality and
  // remembers 240. The second offer, made with the playlist's heights, can then select it.
  await offerTracks(control$, { duration: 96 }, address);
  flag.restore();
  await platform.close();
  expect(control$.get('selectedVideoTrack').height).toBe(240);
  // `sort` compares numbers as text, which gives the right order here because all heights have
  // three digits.
  expect(tracks?.map(({ height }) => height).sort()).toEqual([240, 360, 480]);
  expect(tracks?.every(({ bitrate = 0 }) => bitrate > 1000)).toBe(true);
  // The server is closed by now, so the same address that worked above makes the request fail.
  await expect(fetchHLSPlaylist(address)).resolves.toBeUndefined();
});
