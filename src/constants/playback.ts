export const VIDEO_TYPE = { VOD: 'vod', LIVE: 'live' } as const;

export const CONVIVA_CONTENT_TYPE = { VOD: 'VOD', LIVE: 'LIVE' } as const;

/**
 * What the player should switch to.
 * @public
 */
export const CONTENT_STATE = {
  NEXT: 'NEXT',
  PREVIOUS: 'PREVIOUS',
  JUMP_TO_CHANNEL: 'JUMP_TO_CHANNEL',
} as const;

/** The kinds of streams in `playUrlDetail`, the list of a title's stream URLs. */
export const MediaURLAssetType = {
  fullAsset: 'Full Asset',
  preview: 'Preview_Asset',
  channel: 'channel',
} as const;

/** @public */
export const DRM_TYPE = { WIDEVINE: 'widevine', FAIRPLAY: 'FAIRPLAY' } as const;

export const VIDEO_STREAM_EXTENSIONS = { MPD: 'mpd', MP4: 'mp4', M3U8: 'm3u8' } as const;

/** SSAI (server-side ad insertion) means that a server inserts the advertisements into the stream. */
export const SSAI_IDENTIFIER = {
  AMAGI: 'AMAGI',
  NON_SSAI: 'NON_SSAI',
  MEDIA_TAILOR: 'MEDIA_TAILOR',
} as const;

/**
 * Stream types of a cast receiver.
 * @public
 */
export const STREAM_TYPE = { BUFFERED: 'buffered', LIVE: 'live', NONE: 'none' } as const;

/** @public */
export const CASTING_METADATA_TYPES = { MOVIE: 'movie', GENERIC: 'generic' } as const;

/** @public */
export const APP_STATE = {
  ACTIVE: 'active',
  BACKGROUND: 'background',
  FOREGROUND: 'foreground',
  INACTIVE: 'inactive',
} as const;
