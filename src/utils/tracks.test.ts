/*
 * Checks how raw player tracks become menu options: which text ends up as the title, which track
 * counts as selected and which qualities get a mark.
 */
import { parseAudioData, parseSubtitleData, restrictVideoQuality } from './tracks';

test.each([
  [{ title: 'English' }, 'English'],
  [{ label: '1:English_2:program_audio' }, 'English'],
  [{ title: 'Swahili_Audio_1' }, 'Swahili'],
  [{ title: 'Unknown', language: 'eng' }, 'default'],
  [{ language: 'eng' }, 'eng'],
  [{}, 'default'],
])('the audio track %j is called %s', (track, title) => {
  // A lone track without flags is selected because its index is 0.
  expect(parseAudioData([track])).toMatchObject([{ index: 0, selected: true, title }]);
});

test('the player says which track is chosen, else the first one is', () => {
  const chosen = (tracks: Parameters<typeof parseAudioData>[0]) =>
    parseAudioData(tracks).map(({ selected }) => selected);
  expect(chosen([{}, {}])).toEqual([true, false]);
  expect(chosen([{ isDefault: false }, { isDefault: true }])).toEqual([false, true]);
  // An explicit `selected: false` wins over `isDefault: true`, as `??` only skips null and
  // undefined.
  expect(chosen([{ selected: false, isDefault: true }, { selected: true }])).toEqual([false, true]);
});

test('the option that switches subtitles off has no identifier', () => {
  // The title "English" comes from the label, so this needs `isAndroidTv` to be falsy; otherwise
  // the identifier "s1" would be the title.
  const tracks = [{ label: 'subs:English:2', language: 'eng', identifier: 's1' }, { title: 'Off' }];
  expect(parseSubtitleData([...tracks, { identifier: 'off' }])).toEqual([
    { index: 0, selected: false, title: 'English', language: 'eng', identifier: 's1' },
    { index: 1, selected: false, title: 'Off', language: 'default', identifier: undefined },
    { index: 2, selected: false, title: 'default', language: 'default', identifier: undefined },
  ]);
});

test('qualities above 480 lines are marked', () => {
  // The limit is exclusive: 480 keeps its title.
  expect(restrictVideoQuality([{ height: 480, title: '480' }, { height: 720 }])).toEqual([
    { height: 480, title: '480' },
    { height: 720, title: '720 (VIP)' },
  ]);
});
