/*
 * Writes the manifests for DASH and the playlists for HLS from the same stream descriptions. For
 * live channels, `liveStart` is the shared zero point: `livePosition` counts fragments from it,
 * the DASH manifest announces it as the start, and HLS dates are calculated from it. These have to
 * agree, because players derive fragment numbers from them. Bit rates and lengths come from the
 * loaded media, so building a manifest can read files. Addresses are relative to the manifest or
 * playlist that contains them.
 */
import { fragmentSeconds } from './fragments';
import {
  bitRates,
  codecs,
  fragmentCount,
  type Stream,
  type Subtitles,
  streamSeconds,
  type TrackInfo,
} from './streams';

/** Length of the part of a live channel that players can seek in. */
const windowSeconds = 180;

/**
 * Live streams started before the demo did, so that the whole window is available at once. Positions are counted from
 * this moment.
 */
const liveStart = Date.now() - windowSeconds * 2000;

/**
 * The number of complete fragments since `liveStart`, which is also the position of the first one
 * that is still incomplete. When this module loads, 360 seconds have passed: 360 / 1.92 is 187.5,
 * so the result is 187 and positions 0 to 186 are available.
 */
export const livePosition = (now = Date.now()) =>
  Math.floor((now - liveStart) / 1000 / fragmentSeconds);

/**
 * Shared by the DASH manifest and the HLS key line, so that both point players to the same key
 * system.
 */
const clearKeyScheme = 'urn:uuid:e2719d58-a985-b3c9-781a-b030af78d30e';

/**
 * Groups the 32 hex digits of a 16-byte id as 8-4-4-4-12. With another length the pattern doesn't
 * match, and the digits come back without hyphens.
 */
const asUuid = (id: Buffer) =>
  id.toString('hex').replace(/^(.{8})(.{4})(.{4})(.{4})(.{12})$/, '$1-$2-$3-$4-$5');

/**
 * The key id has to be the one that `protectOpening` writes into the track, since players use it
 * to choose the key.
 */
const protection = ({ contentKey }: Stream) =>
  contentKey
    ? `<ContentProtection schemeIdUri="urn:mpeg:dash:mp4protection:2011" value="cenc" cenc:default_KID="${asUuid(contentKey.id)}"/>
      <ContentProtection schemeIdUri="${clearKeyScheme}" value="ClearKey1.0"/>`
    : '';

/**
 * The name of the track becomes the id, which players put in place of `$RepresentationID$` in the
 * segment addresses. The peak rate is announced, not the average, so that a player doesn't choose
 * a quality that its connection can't keep up with.
 */
const representation = (stream: Stream, track: TrackInfo) => {
  const size = track.kind === 'video' ? ` width="${track.width}" height="${track.height}"` : '';
  const { peak } = bitRates(stream, track);
  return `<Representation id="${track.name}" bandwidth="${peak}" codecs="${codecs[track.kind]}"${size}/>`;
};

/**
 * The description is checked first because a described track has a language as well: in English it
 * would otherwise count as "main".
 */
const soundRole = ({ isDescribed, language }: TrackInfo) => {
  if (isDescribed) return 'description';
  return language === 'eng' ? 'main' : 'dub';
};

/**
 * Builds one group of tracks between which a player may switch freely. The first track supplies
 * the details of the whole group, so all of them must have the same kind and, for sound, the same
 * language. Without tracks, as for the pictures of a radio station, there is no group.
 */
const adaptation = (stream: Stream, name: string, tracks: TrackInfo[]) => {
  const [first] = tracks;
  if (!first) return '';
  // Both variants end the opening tag with ">", because the template below leaves it open.
  const details =
    first.kind === 'audio'
      ? ` lang="${first.language}"><Label>${first.label}</Label><Role schemeIdUri="urn:mpeg:dash:role:2011" value="${soundRole(first)}"/>`
      : ' frameRate="25">';
  // With 1000 units per second, a fragment lasts 1920 units. Numbering starts at 0 like the
  // positions in the fragment route, so `$Number$` can be used there unchanged.
  return `
    <AdaptationSet contentType="${first.kind}" mimeType="${first.kind}/mp4" segmentAlignment="true" startWithSAP="1"${details}
      ${protection(stream)}
      <SegmentTemplate timescale="1000" duration="${fragmentSeconds * 1000}" startNumber="0" initialization="${name}/$RepresentationID$/opening.mp4" media="${name}/$RepresentationID$/$Number$.m4s"/>
      ${tracks.map((track) => representation(stream, track)).join('\n      ')}
    </AdaptationSet>`;
};

/**
 * The subtitles are one whole file, not fragments. The address uses the folder instead of the
 * stream's name, since streams can share files: "described" reads them from "short".
 */
const subtitle = ({ folder }: Stream, { file, language, label, areForTheDeaf }: Subtitles) => `
    <AdaptationSet contentType="text" mimeType="text/vtt" lang="${language}">
      <Label>${label}</Label><Role schemeIdUri="urn:mpeg:dash:role:2011" value="${areForTheDeaf ? 'caption' : 'subtitle'}"/>
      <Representation id="subtitle-${file}" bandwidth="256"><BaseURL>${folder}/${file}.vtt</BaseURL></Representation>
    </AdaptationSet>`;

export const dashManifest = (name: string, stream: Stream) => {
  // A dynamic manifest has no length. Players calculate the newest fragment from the start time
  // and their clock, so the start must be the moment from which `livePosition` counts.
  const timing = stream.isLive
    ? `type="dynamic" availabilityStartTime="${new Date(liveStart).toISOString()}" timeShiftBufferDepth="PT${windowSeconds}S" suggestedPresentationDelay="PT6S" minimumUpdatePeriod="PT60S"`
    : `type="static" mediaPresentationDuration="PT${streamSeconds(name)}S"`;
  // Sends the server's time, so that a player whose clock is wrong doesn't ask for fragments that
  // are too old or don't exist yet.
  const clock = stream.isLive
    ? `<UTCTiming schemeIdUri="urn:mpeg:dash:utc:direct:2014" value="${new Date().toISOString()}"/>`
    : '';
  // Each audio track gets a group of its own below, while all video tracks share one: qualities
  // are interchangeable, languages are not.
  const audios = stream.tracks.filter(({ kind }) => kind === 'audio');
  return `<?xml version="1.0" encoding="UTF-8"?>
<MPD xmlns="urn:mpeg:dash:schema:mpd:2011" xmlns:cenc="urn:mpeg:cenc:2013" profiles="urn:mpeg:dash:profile:isoff-live:2011" minBufferTime="PT2S" ${timing}>
  <Period id="1" start="PT0S">${adaptation(
    stream,
    name,
    stream.tracks.filter(({ kind }) => kind === 'video'),
  )}${audios.map((track) => adaptation(stream, name, [track])).join('')}${stream.subtitles
    .map((subtitles) => subtitle(stream, subtitles))
    .join('')}
  </Period>
  ${clock}
</MPD>
`;
};

/**
 * Leaves out false and empty parts, so that callers can write optional lines as `condition &&
 * 'line'`. The result ends with a line break.
 */
const lines = (...parts: (string | false)[]) => `${parts.filter(Boolean).join('\n')}\n`;

/**
 * Starts with a comma, as does the next constant, because it is appended to a list of attributes
 * that already has entries.
 */
const described = ',CHARACTERISTICS="public.accessibility.describes-video"';
const forTheDeaf =
  ',CHARACTERISTICS="public.accessibility.transcribes-spoken-dialog,public.accessibility.describes-music-and-sound"';

/** The master playlist, which lists qualities and languages. */
export const hlsPlaylist = (name: string, stream: Stream) => {
  const audios = stream.tracks.filter(({ kind }) => kind === 'audio');
  const videos = stream.tracks.filter(({ kind }) => kind === 'video');
  // The rates of the first audio track stand for the sound in every quality. Without audio they
  // are zero, so that the sums below still work.
  const sound = audios[0] ? bitRates(stream, audios[0]) : { peak: 0, average: 0 };
  // Left out without subtitles, since the attribute would otherwise name a group that the playlist
  // doesn't define.
  const group = stream.subtitles.length ? ',SUBTITLES="subtitles"' : '';
  // With video, the audio tracks form the group "sound", whose first entry is the default, and
  // each quality refers to it. Without video, as for radio, there is no such group and the audio
  // tracks are listed as the streams themselves.
  return lines(
    '#EXTM3U',
    '#EXT-X-VERSION:7',
    '#EXT-X-INDEPENDENT-SEGMENTS',
    ...audios
      .filter(() => videos.length > 0)
      .map(
        (track, index) =>
          `#EXT-X-MEDIA:TYPE=AUDIO,GROUP-ID="sound",NAME="${track.label}",LANGUAGE="${track.language}",DEFAULT=${index ? 'NO' : 'YES'},AUTOSELECT=YES${track.isDescribed ? described : ''},CHANNELS="1",URI="${name}/${track.name}.m3u8"`,
      ),
    ...stream.subtitles.map(
      ({ file, language, label, areForTheDeaf }) =>
        `#EXT-X-MEDIA:TYPE=SUBTITLES,GROUP-ID="subtitles",NAME="${label}",LANGUAGE="${language}",DEFAULT=NO,AUTOSELECT=YES${areForTheDeaf ? forTheDeaf : ''},URI="${name}/subtitle-${file}.m3u8"`,
    ),
    ...videos.flatMap((track) => {
      // A viewer loads picture and sound together, so the announced rates are the sums of both.
      const { peak, average } = bitRates(stream, track);
      return [
        `#EXT-X-STREAM-INF:BANDWIDTH=${peak + sound.peak},AVERAGE-BANDWIDTH=${average + sound.average},RESOLUTION=${track.width}x${track.height},FRAME-RATE=25.000,CODECS="${codecs.video},${codecs.audio}",AUDIO="sound"${group}`,
        `${name}/${track.name}.m3u8`,
      ];
    }),
    ...(videos.length
      ? []
      : audios.flatMap((track) => [
          `#EXT-X-STREAM-INF:BANDWIDTH=${sound.peak},AVERAGE-BANDWIDTH=${sound.average},CODECS="${codecs.audio}"`,
          `${name}/${track.name}.m3u8`,
        ])),
  );
};

/** The playlist of one quality or language. For a live channel it lists only the current window. */
export const hlsTrackPlaylist = (stream: Stream, track: TrackInfo, licenceAddress: string) => {
  // `end` is exclusive. For a live channel it is the first incomplete fragment, which must not be
  // listed because the fragment route refuses it.
  const end = stream.isLive ? livePosition() : fragmentCount(stream);
  // The window holds 93 fragments, as 180 / 1.92 is 93.75. With `end` at 187 the list runs from 94
  // to 186, and both limits move on by one every 1.92 seconds.
  const start = stream.isLive ? end - Math.floor(windowSeconds / fragmentSeconds) : 0;
  // The media sequence is the position of the first listed fragment, so players can match the
  // entries when they reload a live playlist. Live playlists have no end tag, which is what makes
  // players reload them. The date belongs to the first listed fragment: position 94 begins 180.48
  // seconds after `liveStart`. The comparisons with `true` and `undefined` turn optional fields
  // into the `false` that `lines` accepts.
  return lines(
    '#EXTM3U',
    '#EXT-X-VERSION:7',
    `#EXT-X-TARGETDURATION:${Math.ceil(fragmentSeconds)}`,
    `#EXT-X-MEDIA-SEQUENCE:${start}`,
    !stream.isLive && '#EXT-X-PLAYLIST-TYPE:VOD',
    stream.contentKey !== undefined &&
      `#EXT-X-KEY:METHOD=SAMPLE-AES-CTR,URI="${licenceAddress}",KEYFORMAT="${clearKeyScheme}",KEYFORMATVERSIONS="1",KEYID=0x${stream.contentKey.id.toString('hex')}`,
    `#EXT-X-MAP:URI="${track.name}/opening.mp4"`,
    stream.isLive === true &&
      `#EXT-X-PROGRAM-DATE-TIME:${new Date(liveStart + start * fragmentSeconds * 1000).toISOString()}`,
    ...Array.from(
      { length: end - start },
      (_, index) => `#EXTINF:${fragmentSeconds},\n${track.name}/${start + index}.m4s`,
    ),
    !stream.isLive && '#EXT-X-ENDLIST',
  );
};

/**
 * Presents the whole subtitle file as a single segment that is as long as the stream, which is why
 * the target duration is the full length, rounded up. The address goes up one level, because this
 * playlist lies under the stream's name: for "described" it is `../short/eng-deaf.vtt`.
 */
export const hlsSubtitlePlaylist = (name: string, { folder }: Stream, { file }: Subtitles) => {
  const seconds = streamSeconds(name);
  return lines(
    '#EXTM3U',
    '#EXT-X-VERSION:7',
    `#EXT-X-TARGETDURATION:${Math.ceil(seconds)}`,
    '#EXT-X-PLAYLIST-TYPE:VOD',
    `#EXTINF:${seconds},\n../${folder}/${file}.vtt`,
    '#EXT-X-ENDLIST',
  );
};
