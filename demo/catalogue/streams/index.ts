/*
 * Answers the requests that a player makes for a stream, from the manifest down to single
 * fragments, and serves the advertisement schedule and product pages. A player starts with
 * `name.mpd` or `name.m3u8`, goes on to a track playlist if it uses HLS, and then loads
 * `opening.mp4` and the numbered fragments. The handlers look names up in `streams` and answer
 * with `missing` if there is no match. Tracks are kept unencrypted in memory; streams with a
 * content key are encrypted on the way out, in new buffers.
 */
import { get, html, ok, plain, post, refuse } from '../../routes';
import { isLicenceToken } from '../state';
import { licencePath, mediaPath } from './addresses';
import { adSchedule, productPage } from './advertisements';
import { endlessFragment } from './fragments';
import {
  dashManifest,
  hlsPlaylist,
  hlsSubtitlePlaylist,
  hlsTrackPlaylist,
  livePosition,
} from './manifests';
import { protectFragment, protectOpening } from './protect';
import { streams, trackOf } from './streams';

const dashType = 'application/dash+xml';
const hlsType = 'application/vnd.apple.mpegurl';
const missing = () => refuse('#ERR-100-404', 'There is no such stream', 404);

/** Fragments on demand never change, so players may cache them. */
const keep = { 'Cache-Control': 'public, max-age=3600' };

/**
 * The address `sponsored/ads` also fits the pattern `:name/:file` and is listed before it. In the
 * later handler, "ads" matches neither subtitles nor a track, so the answer would be a 404.
 */
export const streamRoutes = [
  post(`${mediaPath}/:file`, ({ params }) => {
    // `exec` returns null for other names, and the empty list then leaves `extension` undefined.
    // "feature.mpd" gives "mpd" and so the manifest address `/v1/sponsored.mpd`.
    const [, extension] = /^feature[.](mpd|m3u8)$/.exec(params.file ?? '') ?? [];
    if (!extension) return missing();
    return ok({}, { manifestUrl: `/v1/sponsored.${extension}`, trackingUrl: '/v1/sponsored/ads' });
  }),
  get(`${mediaPath}/sponsored/ads`, ({ origin }) =>
    ok({}, { avails: adSchedule((product) => `${origin}/products/${product}`) }),
  ),
  get('products/:product', ({ params }) => {
    const page = productPage(params.product ?? '');
    return page ? html(page) : missing();
  }),

  get(`${mediaPath}/:file`, ({ params, query, state }) => {
    // "mivo-news.m3u8" gives the name "mivo-news" and the extension "m3u8". Without a match the
    // name is empty, which is no key of `streams`, so the check below answers with a 404.
    const [, name = '', extension] = /^(.+)\.(mpd|m3u8)$/.exec(params.file ?? '') ?? [];
    const stream = streams[name];
    if (!stream) return missing();
    // Streams without a content key skip this check and need no token.
    if (stream.contentKey && !isLicenceToken(state.catalogue, query.token)) {
      return refuse('#ERR-600-403', 'This stream needs a token', 403);
    }
    return extension === 'mpd'
      ? plain(dashManifest(name, stream), dashType)
      : plain(hlsPlaylist(name, stream), hlsType);
  }),

  get(`${mediaPath}/:name/:file`, ({ params, origin }) => {
    const { name = '', file = '' } = params;
    const stream = streams[name];
    const trackName = file.replace(/\.m3u8$/, '');
    // Subtitles share the address pattern with tracks and are told apart by the prefix:
    // "subtitle-eng-deaf.m3u8" finds the subtitles whose file is "eng-deaf".
    const subtitles = stream?.subtitles.find((one) => trackName === `subtitle-${one.file}`);
    if (stream && subtitles) return plain(hlsSubtitlePlaylist(name, stream, subtitles), hlsType);
    const track = stream?.tracks.find((one) => one.name === trackName);
    if (!stream || !track) return missing();
    return plain(hlsTrackPlaylist(stream, track, `${origin}/${licencePath}`), hlsType);
  }),

  get(`${mediaPath}/:name/:track/:file`, ({ params }) => {
    const stream = streams[params.name ?? ''];
    const info = stream?.tracks.find(({ name }) => name === params.track);
    if (!stream || !info) return missing();
    // Goes through `trackOf` so that a stream with advertisements gets the track that includes
    // them, and the fragment count below fits it.
    const track = trackOf(stream, info.name);
    const { contentKey } = stream;

    if (params.file === 'opening.mp4') {
      const opening = contentKey ? protectOpening(track.opening, contentKey) : track.opening;
      return plain(opening, `${info.kind}/mp4`, keep);
    }
    // "12.m4s" gives 12. Any other form gives NaN instead of 0, which would wrongly serve the
    // first fragment.
    const position = Number(/^(\d+)\.m4s$/.exec(params.file ?? '')?.[1] ?? Number.NaN);
    const end = stream.isLive ? livePosition() : track.fragments.length;
    // Written as a negation because every comparison with NaN is false: `position >= end` would
    // let a malformed name through. On a live channel `end` is the first position that isn't
    // complete yet, so it is refused.
    if (!(position < end)) return missing();
    // Used for streams on demand, too. Their positions stay below the number of fragments, so
    // nothing repeats, but the fragment still gets the clock and sequence number of its position.
    const fragment = endlessFragment(track, position);
    return plain(
      contentKey ? protectFragment(fragment, position, info.kind, contentKey) : fragment,
      `${info.kind}/mp4`,
      keep,
    );
  }),
];
