import { createLatest } from '#/services/fetching/latest';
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
  withoutBreaks,
} from './adPods';

interface ServerAdsOptions {
  control$: PlayerControlStore;
  /** A viewer who seeks past an ad break has to watch it first. */
  playsEveryBreak?: boolean;
  goTo(position: number): void;
}

/** Keeps track of the advertisements that are part of a stream. Each break is shown only once. */
export function createServerAds({ control$, playsEveryBreak, goTo }: ServerAdsOptions) {
  const showing = createObservableRecord({ serverAdsData: undefined as ServerAd | undefined });
  const latest = createLatest();
  let pods: AdPod[] = [];
  let viewersSpeed = normalSpeed;
  /** The target of a seek that has to wait until a break has been watched. */
  let wanted: number | undefined;
  let areLeftOut = false;

  function show(ad?: ServerAd) {
    if (ad && !showing.get('serverAdsData')) {
      viewersSpeed = control$.get('selectedPlaybackSpeed');
      control$.assign({ selectedPlaybackSpeed: normalSpeed, skipInfoMode: 'NONE' });
    } else if (!ad && showing.get('serverAdsData')) {
      control$.set('selectedPlaybackSpeed', viewersSpeed);
    }
    showing.set('serverAdsData', ad);
  }

  function clear() {
    latest.cancel();
    pods = [];
    wanted = undefined;
    show();
  }

  async function loadSchedule({ trackingUrl, startPosition }: PlayerContent) {
    if (!trackingUrl) return;
    const breaks = await latest(fetchAdBreaks(trackingUrl)).catch(() => []);
    pods = parseAvailsData(breaks, startPosition);
  }

  return {
    showing,
    end() {
      clear();
      areLeftOut = false;
    },
    loadSchedule,
    /** Called when a stream has loaded. */
    begin(content: PlayerContent) {
      clear();
      return loadSchedule(content);
    },
    areLeftOut: () => areLeftOut,
    /** Called if advertisements may have broken the stream. The next attempt uses the stream without them. */
    leaveOut() {
      areLeftOut = true;
    },
    /** If the stream without advertisements doesn't load either, the next attempt includes the advertisements again. */
    takeBack() {
      // `pods` is empty once the stream without advertisements has loaded. Retries then keep using that stream.
      if (pods.length > 0) areLeftOut = false;
    },
    /**
     * Returns the start of an ad break that has to be watched before `position`, or the end of a watched break that
     * contains `position`. Otherwise returns `position`.
     */
    wayTo(position: number) {
      const pod = breakBefore(pods, position);
      const isOwed = playsEveryBreak && pod && !pod.hasWatched;
      wanted = isOwed && position > pod.endTime ? position : undefined;
      return isOwed ? pod.startTime : behindSeen(pods, position);
    },
    stepBackTo: (position: number) => beforeSeen(pods, position),
    /**
     * Returns where to resume if playback stops at `position`. During an ad break, that is the target of the viewer's
     * seek, or else the start of the break.
     */
    resumePositionAt(position: number) {
      const target = wanted ?? breakAt(pods, position)?.startTime ?? position;
      return areLeftOut ? withoutBreaks(pods, target) : target;
    },
    checkAds(position: number) {
      const earlier = showing.get('serverAdsData');
      if (earlier) pods = markWatched(pods, earlier, position);
      const ad = adAt(pods, position);
      if (ad !== earlier) show(ad);
      if (ad) return;
      const next = (earlier && wanted) ?? behindSeen(pods, position);
      if (next === position) return;
      wanted = undefined;
      goTo(next);
    },
  };
}
