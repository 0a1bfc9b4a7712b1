import { fetchAdBreaks } from '#/services/streamAds';
import { createObservableRecord } from '#/utils/observableRecord';
import { normalSpeed } from '../constants';
import type { PlayerControlStore } from '../controlStore';
import type { PlayerContent } from '../types';
import {
  type AdPod,
  adAt,
  beforeSeen,
  behindSeen,
  breakAt,
  breakBefore,
  markWatched,
  parseAvailsData,
  type ServerAd,
  withBreaks,
  withoutBreaks,
} from './adPods';

/** The advertisements in the stream of a film or an episode. */
export interface TitleAds {
  breaks: AdPod[];
  /** The target of a seek that has to wait until a break has been watched. */
  wanted?: number;
  /**
   * Advertisements may have broken the stream. "trying": the stream without them is loading. If that one fails, too, the
   * next attempt includes the advertisements again.
   */
  leftOut: 'no' | 'trying' | 'yes';
}

export const noAds = (): TitleAds => ({ breaks: [], leftOut: 'no' });

interface ServerAdsOptions {
  control$: PlayerControlStore;
  /** Those of the film or episode that plays. */
  getAds: () => TitleAds;
  /** A viewer who seeks past an ad break has to watch it first. */
  playsEveryBreak?: boolean;
  goTo(position: number): void;
}

/**
 * Keeps track of the advertisements that are part of a stream. Each break is shown only once.
 *
 * Positions in the watch history count the advertisements. `toStream` and `toHistory` convert them, which only matters
 * while the stream without advertisements plays.
 */
export function createServerAds({ control$, getAds, playsEveryBreak, goTo }: ServerAdsOptions) {
  const showing = createObservableRecord({ serverAdsData: undefined as ServerAd | undefined });
  let viewersSpeed = normalSpeed;

  const areInStream = () => getAds().leftOut === 'no';
  const breaksInStream = () => (areInStream() ? getAds().breaks : []);
  const missingBreaks = () => (areInStream() ? [] : getAds().breaks);
  /** A cast receiver plays the advertisements by itself. */
  const breaksOnWay = () => (control$.get('googleCastConnected') ? [] : breaksInStream());

  function show(ad?: ServerAd) {
    if (ad && !showing.get('serverAdsData')) {
      viewersSpeed = control$.get('selectedPlaybackSpeed');
      control$.assign({ selectedPlaybackSpeed: normalSpeed, skipInfoMode: 'NONE' });
    } else if (!ad && showing.get('serverAdsData')) {
      control$.set('selectedPlaybackSpeed', viewersSpeed);
    }
    showing.set('serverAdsData', ad);
  }

  return {
    showing,
    leaveBreak() {
      getAds().wanted = undefined;
      show();
    },
    async loadSchedule({ trackingUrl, startPosition }: PlayerContent) {
      if (!trackingUrl) return;
      const ads = getAds();
      const breaks = await fetchAdBreaks(trackingUrl).catch(() => []);
      ads.breaks = parseAvailsData(breaks, startPosition);
    },
    /** The next attempt uses the stream without advertisements. */
    leaveOut() {
      const ads = getAds();
      if (ads.leftOut === 'no') ads.leftOut = 'trying';
    },
    takeBack() {
      const ads = getAds();
      if (ads.leftOut === 'trying') ads.leftOut = 'no';
    },
    toStream: (position: number) => withoutBreaks(missingBreaks(), position),
    toHistory: (position: number) => withBreaks(missingBreaks(), position),
    /** The markers of the intro and the credits don't count the advertisements before them. */
    moveMarkers(skipInfo: PlayerContent['skipInfo']) {
      const { breaks } = getAds();
      const move = (second?: number) => second && withBreaks(breaks, second);
      const moved = Object.entries(skipInfo ?? {}).map(([part, { startTime, endTime }]) => [
        part,
        { startTime: move(startTime), endTime: move(endTime) },
      ]);
      return Object.fromEntries(moved) as PlayerContent['skipInfo'];
    },
    /**
     * Returns the start of an ad break that has to be watched before `position`, or the end of a watched break that
     * contains `position`. Otherwise returns `position`.
     */
    wayTo(position: number) {
      const ads = getAds();
      const pod = breakBefore(breaksOnWay(), position);
      const isOwed = playsEveryBreak && pod && !pod.hasWatched;
      ads.wanted = isOwed && position > pod.endTime ? position : undefined;
      return isOwed ? pod.startTime : behindSeen(breaksOnWay(), position);
    },
    stepBackTo: (position: number) => beforeSeen(breaksOnWay(), position),
    /**
     * Returns where to resume if playback stops at `position`. During an ad break, that is the target of the viewer's
     * seek, or else the start of the break.
     */
    resumePositionAt(position: number) {
      const { wanted, breaks, leftOut } = getAds();
      return (
        wanted ??
        (leftOut === 'yes' ? position : (breakAt(breaks, position)?.startTime ?? position))
      );
    },
    checkAds(position: number) {
      const ads = getAds();
      const earlier = showing.get('serverAdsData');
      if (earlier) ads.breaks = markWatched(ads.breaks, earlier, position);
      const ad = adAt(breaksInStream(), position);
      if (ad !== earlier) show(ad);
      if (ad) return;
      const next = (earlier && ads.wanted) ?? behindSeen(breaksInStream(), position);
      if (next === position) return;
      ads.wanted = undefined;
      goTo(next);
    },
  };
}
