import type shaka from 'shaka-player/dist/shaka-player.compiled-es2021';
import { isSameLanguage } from '#/utils/languages';
import { loadLibrary } from './library.web';
import type {
  LanguageChoice,
  PlaybackError,
  QualityChoice,
  VideoChoices,
  VideoEvents,
  VideoSource,
} from './types';

type Player = shaka.Player;

const BUFFER_SECONDS = 30;
/** What stays of the old quality or language at a change, so that playback doesn't stop for it. */
const KEPT_SECONDS = 2;
const RETRY_SECONDS = 1;

const mimeTypes = { mpd: 'application/dash+xml', m3u8: 'application/x-mpegurl' };

// The library's numbers for its errors.
const HTTP_ERROR = 1002;
const TIMEOUT = 1003;
const LOAD_INTERRUPTED = 7000;

type StreamError = { code?: number; message?: string; data?: unknown[] };

function isConnectionLost({ code, data }: StreamError): boolean {
  if (code === HTTP_ERROR || code === TIMEOUT) return true;
  // The failure of a licence request tells its cause as its first detail.
  const [cause] = data ?? [];
  return !!cause && typeof cause === 'object' && isConnectionLost(cause as StreamError);
}

const describe = (error: StreamError): PlaybackError => ({
  errorCode: String(error.code ?? ''),
  errorString: error.message ?? '',
  isConnectionLost: isConnectionLost(error),
});

function chooseQuality(player: Player, choice: QualityChoice) {
  const isAuto = choice.type === 'auto';
  const [minHeight, maxHeight] = isAuto
    ? [0, Number.POSITIVE_INFINITY]
    : [choice.value, choice.value];
  player.configure({ abr: { enabled: isAuto, restrictions: { minHeight, maxHeight } } });
  const track = player.getVideoTracks().find(({ height }) => !isAuto && height === choice.value);
  if (track && !track.active) player.selectVideoTrack(track, true, KEPT_SECONDS);
}

type LanguageTrack = { language: string; originalLanguage: string | null };

/** The stream's own code: the library shortens it. */
const languageOf = (track: LanguageTrack) => track.originalLanguage ?? track.language;

const trackIn = <Track extends LanguageTrack>(tracks: Track[], choice: LanguageChoice) =>
  choice.type === 'language'
    ? tracks.find((track) => isSameLanguage(languageOf(track), choice.value))
    : undefined;

function chooseAudio(player: Player, choice: LanguageChoice) {
  if (choice.type === 'language') {
    player.configure({ preferredAudio: [{ language: choice.value }] });
  }
  const track = trackIn(player.getAudioTracks(), choice);
  if (track && !track.active) player.selectAudioTrack(track, KEPT_SECONDS);
}

const chooseText = (player: Player, choice: LanguageChoice) =>
  player.selectTextTrack(trackIn(player.getTextTracks(), choice) ?? null);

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

type Listeners = Pick<VideoEvents, 'onLoadStart' | 'onLoad' | 'onError' | 'onBuffer'>;

/** Plays streams on a `<video>` element. Everything can be asked for before the library is there. */
export function createStream(video: HTMLVideoElement, listeners: Listeners) {
  let choices: VideoChoices | undefined;
  let source: VideoSource | undefined;
  let isLoaded = false;
  let isClosed = false;

  function fail(error: StreamError) {
    if (isClosed || error.code === LOAD_INTERRUPTED) return;
    isClosed = true;
    listeners.onError(describe(error));
  }

  async function start() {
    const library = await loadLibrary();
    library.polyfill.installAll();
    const player = new library.Player();
    player.configure({ streaming: { bufferingGoal: BUFFER_SECONDS } });
    player.getNetworkingEngine()?.registerRequestFilter((type, request) => {
      const authorization = source?.drm?.authorization;
      if (type === library.net.NetworkingEngine.RequestType.LICENSE && authorization) {
        request.headers['nv-authorizations'] = authorization;
      }
    });
    player.addEventListener('buffering', (event) => {
      listeners.onBuffer({ isBuffering: !!(event as { buffering?: boolean }).buffering });
    });
    player.addEventListener('error', (event) => {
      const error = (event as { detail?: StreamError }).detail ?? {};
      // While there is something left to play, the connection has time to come back.
      if (isLoaded && isConnectionLost(error) && !player.isBuffering()) {
        player.retryStreaming(RETRY_SECONDS);
      } else {
        fail(error);
      }
    });
    await player.attach(video);
    return player;
  }

  const started = start();

  /** Tasks run in the order in which they were asked for. */
  const run = (task: (player: Player) => unknown) =>
    started.then((player) => (isClosed ? undefined : task(player))).catch(fail);

  function applyChoices(player: Player) {
    if (!choices) return;
    chooseQuality(player, choices.selectedVideoTrack);
    chooseAudio(player, choices.selectedAudioTrack);
    chooseText(player, choices.selectedTextTrack);
  }

  return {
    load: (next: VideoSource) =>
      run(async (player) => {
        source = next;
        isLoaded = false;
        listeners.onLoadStart();
        const { licenseServer } = next.drm ?? {};
        player.configure({
          drm: {
            servers: licenseServer
              ? { 'com.widevine.alpha': licenseServer, 'org.w3.clearkey': licenseServer }
              : {},
          },
        });
        applyChoices(player);
        await player.load(next.uri, next.startPosition || null, mimeTypes[next.type]);
        if (source !== next) return;
        isLoaded = true;
        applyChoices(player);
        const { end } = player.seekRange();
        listeners.onLoad({ duration: end, ...describeTracks(player) });
      }),
    unload: () =>
      run((player) => {
        source = undefined;
        isLoaded = false;
        return player.unload();
      }),
    choose: (next: VideoChoices) =>
      run((player) => {
        choices = next;
        if (isLoaded) applyChoices(player);
      }),
    seekToLiveEdge: () => run((player) => player.goToLive()),
    close() {
      isClosed = true;
      started.then((player) => player.destroy()).catch(() => {});
    },
  };
}
