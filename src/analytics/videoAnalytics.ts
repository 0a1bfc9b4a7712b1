import { FEATURE_FLAG } from '#/constants/features';
import { report } from '#/platform/analytics';
import platformFlags from '#/platform/flags';

function whenEnabled(call: 'start' | 'release' | 'endPlayback') {
  if (FEATURE_FLAG.CONVIVA_VIDEO_ANALYTICS) report('video', call);
}

/** A page that calls this has to call `releaseConviva` when it closes. */
export const initializeConviva = () => whenEnabled('start');
export const releaseConviva = () => whenEnabled('release');

/** Reports the end of the current playback and closes its session. */
export const releaseVideoAnalytics = () => whenEnabled('endPlayback');

export interface ConvivaContent {
  isLive: boolean;
  tag_key?: string;
  contentType: string;
  contentTitle: string;
  contentPlayUri?: string;
  viewerId?: string;
  playerName: string;
}

/** @public */
export function getConvivaContentInfo(content: ConvivaContent) {
  return {
    my_custom_tag_key: content.tag_key,
    'Conviva.isLive': content.isLive,
    'Conviva.viewerId': content.viewerId || 'guest_user',
    'c3.cm.contentType': content.contentType,
    'Conviva.assetName': content.contentTitle,
    'Conviva.streamUrl': content.contentPlayUri,
    'Conviva.playerName': `${platformFlags.isAndroid ? 'Android' : 'Ios'} ${content.playerName}`,
  };
}

let tagKey: string | undefined;

/** Tags all later playbacks with `key`, for example "main_player". A call without `key` removes the tag. */
export function tagVideoAnalytics(key?: string) {
  tagKey = key;
}

/** Opens a session for a new playback. `releaseVideoAnalytics` or the next call of this function closes it. */
export function beginVideoAnalytics(content: ConvivaContent) {
  if (!FEATURE_FLAG.CONVIVA_VIDEO_ANALYTICS) return;
  report('video', 'beginPlayback', getConvivaContentInfo({ tag_key: tagKey, ...content }));
}
