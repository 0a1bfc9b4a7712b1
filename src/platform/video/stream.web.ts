import type shaka from 'shaka-player/dist/shaka-player.compiled-es2021';
import { isSameLanguage } from '#/utils/languages';
import { loadLibrary } from './library.web';
import type {
  LanguageChoice,
  PlaybackError,
  VideoChoices,
  VideoEvents,
  VideoSource,
} from './types';

type Player = shaka.Player;

const BUFFER_SECONDS = 30;
/**
 * How often shaka-player checks whether to load more. With its default of one second, playback starts noticeably later.
 */
const CATCH_UP_SECONDS = 0.2;
/** How much of the old quality or language is still played after a change, while the new one loads. */
const KEPT_SECONDS = 2;
const RETRY_SECONDS = 1;
/** Milliseconds that playback may stand still before the player reports an error. */
const LONGEST_STALL = 10_000;
/** Milliseconds. Long enough for slow servers. */
const retryParameters = { stallTimeout: 15_000, connectionTimeout: 15_000 };
const MOST_LOAD_RETRIES = 5;

const mimeTypes = { mpd: 'application/dash+xml', m3u8: 'application/x-mpegurl' };

// Error codes of shaka-player.
const BAD_HTTP_STATUS = 1001;
const HTTP_ERROR = 1002;
const TIMEOUT = 1003;
const LOAD_INTERRUPTED = 7000;

type StreamError = { code?: number; message?: string; data?: unknown[] };

/**
 * Returns whether an HTTP status means a temporary problem of the server. A 404 is temporary for live streams, whose
 * next segment may not exist yet.
 */
const isOutOfOrder = (status: unknown, isLive: boolean) =>
  Number(status) >= 500 || status === 429 || (isLive && status === 404);

function troubleOf({ code, data = [] }: StreamError, isLive = false): PlaybackError['trouble'] {
  if (code === HTTP_ERROR || code === TIMEOUT) return 'connection';
  if (code === BAD_HTTP_STATUS) return isOutOfOrder(data[1], isLive) ? 'server' : undefined;
  // Some errors, such as a failed licence request, contain their cause as the first item of `data`.
  const [cause] = data;
  return cause && typeof cause === 'object' ? troubleOf(cause as StreamError, isLive) : undefined;
}

const describe = (error: StreamError, isLive?: boolean): PlaybackError => ({
  errorCode: String(error.code ?? ''),
  errorString: error.message ?? '',
  trouble: troubleOf(error, isLive),
});

type LanguageTrack = { language: string; originalLanguage: string | null };

/** Returns the language code from the stream, such as "swa". shaka-player shortens it to "sw" in `language`. */
const languageOf = (track: LanguageTrack) => track.originalLanguage ?? track.language;

function trackIn<Track extends LanguageTrack>(tracks: Track[], choice: LanguageChoice) {
  if (choice.type === 'system') return undefined;
  if (choice.index !== undefined) return tracks[choice.index];
  return tracks.find((track) => isSameLanguage(languageOf(track), choice.value));
}

function preferencesFor({ selectedVideoTrack: quality, selectedAudioTrack: audio }: VideoChoices) {
  const isAuto = quality.type === 'auto';
  const [minHeight, maxHeight] = isAuto
    ? [0, quality.limit?.height ?? Number.POSITIVE_INFINITY]
    : [quality.value, quality.value];
  return {
    abr: { enabled: isAuto, restrictions: { minHeight, maxHeight } },
    preferredAudio: audio.type === 'language' ? [{ language: audio.value }] : [],
  };
}

function selectTracks(player: Player, choices: VideoChoices) {
  const { selectedVideoTrack: quality, selectedAudioTrack, selectedTextTrack } = choices;
  const video = player
    .getVideoTracks()
    .find(({ height }) => quality.type === 'resolution' && height === quality.value);
  if (video && !video.active) player.selectVideoTrack(video, true, KEPT_SECONDS);
  const audio = trackIn(player.getAudioTracks(), selectedAudioTrack);
  if (audio && !audio.active) player.selectAudioTrack(audio, KEPT_SECONDS);
  player.selectTextTrack(trackIn(player.getTextTracks(), selectedTextTrack) ?? null);
}

function describeTracks(player: Player) {
  const languages = (tracks: (LanguageTrack & { label: string | null })[]) =>
    tracks.length > 0
      ? tracks.map((track, index) => ({
          index,
          title: track.label ?? undefined,
          language: languageOf(track),
        }))
      : undefined;
  const videoTracks = player
    .getVideoTracks()
    .map(({ height, bandwidth }) => ({ height: height ?? undefined, bitrate: bandwidth }));
  return {
    audioTracks: languages(player.getAudioTracks()),
    textTracks: languages(player.getTextTracks()),
    videoTracks: videoTracks.length > 0 ? videoTracks : undefined,
  };
}

async function firstPicture(video: HTMLVideoElement) {
  if (video.readyState >= video.HAVE_CURRENT_DATA) return;
  await new Promise((resolve) => video.addEventListener('loadeddata', resolve, { once: true }));
}

const KEY_SYSTEMS = ['com.widevine.alpha', 'org.w3.clearkey'];

const anyVideo = {
  contentType: 'video/mp4; codecs="avc1.42E01E"',
  width: 640,
  height: 360,
  bitrate: 1_000_000,
  framerate: 25,
};

/** Whether the browser supports a DRM system. Browsers only do so in secure contexts (`https`). */
async function supports(keySystem: string) {
  const protectedVideo = {
    type: 'media-source',
    video: anyVideo,
    keySystemConfiguration: { keySystem },
  } as const;
  try {
    const { keySystemAccess } = await navigator.mediaCapabilities.decodingInfo(protectedVideo);
    return !!keySystemAccess;
  } catch {
    return false;
  }
}

/**
 * Leaves out key systems that the browser doesn't support. If only such key systems were configured, shaka-player would
 * refuse to play live streams, even unprotected ones.
 */
async function serversFor(licenseServer?: string) {
  const servers: Record<string, string> = {};
  if (!licenseServer) return servers;
  for (const keySystem of KEY_SYSTEMS) {
    if (await supports(keySystem)) servers[keySystem] = licenseServer;
  }
  return servers;
}

type Listeners = Pick<VideoEvents, 'onLoadStart' | 'onLoad' | 'onError' | 'onBuffer'>;

export interface StreamElements {
  video: HTMLVideoElement;
  /** Missing for streams without a picture. */
  subtitles?: HTMLElement;
}

/**
 * Plays streams in a `<video>` element. All methods can be called before shaka-player is loaded, and take effect after
 * that.
 */
export function createStream({ video, subtitles }: StreamElements, listeners: Listeners) {
  let choices: VideoChoices | undefined;
  let source: VideoSource | undefined;
  let isLoaded = false;
  let isClosed = false;
  /** When playback last stopped to load more of the stream. Undefined while it plays. */
  let stalledAt: number | undefined;
  /** Resolves when the previous stream is unloaded. shaka-player can't be configured for the next one before that. */
  let cleared: Promise<unknown> | undefined;

  function fail(error: StreamError, isLive?: boolean) {
    if (isClosed || error.code === LOAD_INTERRUPTED) return;
    isClosed = true;
    listeners.onError(describe(error, isLive));
  }

  async function start() {
    const library = await loadLibrary();
    library.polyfill.installAll();
    const player = new library.Player();
    player.getNetworkingEngine()?.registerRequestFilter((type, request) => {
      const authorization = source?.drm?.authorization;
      if (type === library.net.NetworkingEngine.RequestType.LICENSE && authorization) {
        request.headers['nv-authorizations'] = authorization;
      }
    });
    player.getNetworkingEngine()?.registerResponseFilter((_type, { uri, headers }) => {
      // Hotel Wi-Fi and some proxies may answer with an HTML page. This counts as a lost connection.
      if (!headers['content-type']?.startsWith('text/html')) return;
      const { Severity, Category, Code } = library.util.Error;
      throw new library.util.Error(Severity.RECOVERABLE, Category.NETWORK, Code.HTTP_ERROR, uri);
    });
    player.addEventListener('buffering', (event) => {
      const isBuffering = !!(event as { buffering?: boolean }).buffering;
      stalledAt = isBuffering ? Date.now() : undefined;
      listeners.onBuffer({ isBuffering });
    });
    player.addEventListener('error', (event) => {
      const error = (event as { detail?: StreamError }).detail ?? {};
      const isLive = player.isLive();
      const trouble = troubleOf(error, isLive);
      // While the buffer lasts, the viewer notices nothing, so even permanent HTTP errors are retried.
      const shouldRetry = stalledAt
        ? trouble && Date.now() - stalledAt < LONGEST_STALL
        : trouble || error.code === BAD_HTTP_STATUS;
      if (isLoaded && shouldRetry) player.retryStreaming(RETRY_SECONDS);
      else fail(error, isLive);
    });
    player.setVideoContainer(subtitles ?? null);
    await player.attach(video);
    return player;
  }

  const started = start();

  /** Runs a task once shaka-player is loaded. Tasks start in the order in which they were added. */
  const run = (task: (player: Player) => unknown) =>
    started.then((player) => (isClosed ? undefined : task(player))).catch(fail);

  return {
    load: (next: VideoSource) =>
      run(async (player) => {
        source = next;
        isLoaded = false;
        listeners.onLoadStart();
        const [servers] = await Promise.all([serversFor(next.drm?.licenseServer), cleared]);
        if (source !== next) return;
        player.configure({
          streaming: {
            bufferingGoal: BUFFER_SECONDS,
            updateIntervalSeconds: CATCH_UP_SECONDS,
            retryParameters,
          },
          manifest: { retryParameters: { ...retryParameters, maxAttempts: MOST_LOAD_RETRIES } },
          drm: { servers },
          ...(choices && preferencesFor(choices)),
        });
        await player.load(next.uri, next.startPosition || null, mimeTypes[next.type]);
        if (source === next && choices) selectTracks(player, choices);
        await firstPicture(video);
        if (source !== next) return;
        isLoaded = true;
        const { end } = player.seekRange();
        listeners.onLoad({ duration: end, ...describeTracks(player) });
      }),
    unload: () =>
      run((player) => {
        source = undefined;
        isLoaded = false;
        cleared = player.unload();
        return cleared;
      }),
    choose: (next: VideoChoices) =>
      run((player) => {
        choices = next;
        if (!isLoaded) return;
        player.configure(preferencesFor(next));
        selectTracks(player, next);
      }),
    seekToLiveEdge: () => run((player) => player.goToLive()),
    close() {
      isClosed = true;
      started.then((player) => player.destroy()).catch(() => {});
    },
  };
}
