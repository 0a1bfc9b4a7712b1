import { refusalToast } from '#/components';
import { getText } from '#/localisation';
import { type CastMedia, castState, endCastSession } from '#/platform/casting';
import type { Player, PlayerContent } from '../types';

const mediaOf = (
  { title, posterUrl, playbackUrl, drmCredentials }: PlayerContent,
  position: number,
): CastMedia => ({
  // Google Cast receivers play the DASH stream, also when an iPhone casts to them.
  contentUrl: `${playbackUrl?.dash?.playready ?? ''}${drmCredentials?.cdnToken ?? ''}`,
  streamType: 'buffered',
  metadata: { type: 'movie', title, images: [{ url: posterUrl }] },
  customData: {
    drm: 'widevine',
    isDrm: !!drmCredentials?.drm,
    laURL: drmCredentials?.widevineLicenseServer,
  },
  startTime: Math.round(position),
});

/**
 * Makes the connected receiver play the video, and keeps the receiver and the player in sync until the returned
 * function is called.
 */
export function followReceiver(
  {
    control$,
    playerEvents,
    onBackPress,
  }: Pick<Player, 'control$' | 'playerEvents' | 'onBackPress'>,
  getContent: () => PlayerContent,
) {
  const getClient = () => castState.get('client');

  function end() {
    const client = getClient();
    if (!client) return;
    client.stop();
    endCastSession();
  }

  function showConnection() {
    const googleCastConnected = !!getClient();
    const airplayConnected = !googleCastConnected && castState.get('isAirPlayConnected');
    control$.assign({ googleCastConnected, airplayConnected });
  }

  function castVideo() {
    showConnection();
    try {
      getClient()?.loadMedia(mediaOf(getContent(), control$.get('currentTime')));
    } catch {
      end();
      refusalToast(getText('video_cast_error'));
    }
  }

  const stops = [
    castState.onChange('client', castVideo),
    castState.onChange('isAirPlayConnected', showConnection),
    castState.onChange('mediaStatus', (status) => {
      if (status === 'finished') {
        // A phone that slept meanwhile doesn't know the last positions.
        control$.set(
          'currentTime',
          Math.max(control$.get('currentTime'), control$.get('duration')),
        );
        end();
        // Closes the player, which would otherwise continue the video on this device.
        onBackPress();
      } else if (status) {
        control$.set('isPaused', status === 'paused');
      }
    }),
    castState.onChange('streamPosition', (position) => {
      if (position) control$.set('currentTime', Math.round(position));
    }),
    control$.onChange('isPaused', (isPaused) => {
      const status = castState.get('mediaStatus');
      if (!status || (status === 'paused') === isPaused) return;
      if (isPaused) getClient()?.pause();
      else getClient()?.play();
    }),
    control$.onChange('selectedPlaybackSpeed', ({ value }) => getClient()?.setPlaybackRate(value)),
    // `currentTime` already holds the target of the seek when this event is sent.
    playerEvents.on('updateSeekStatus', () => getClient()?.seek(control$.get('currentTime'))),
  ];
  castVideo();

  return () => {
    for (const stop of stops) stop();
    end();
  };
}
