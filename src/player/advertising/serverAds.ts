import { createLatest } from '#/services/fetching/latest';
import { trackMediaTrailorURL } from '#/services/streamAds';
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
  /** A break that is jumped over is seen first. */
  playsEveryBreak?: boolean;
  /** Moves the picture. */
  goTo(position: number): void;
}

/** Follows the advertisements that are part of a stream. Each break is seen once. */
export function createServerAds({ control$, playsEveryBreak, goTo }: ServerAdsOptions) {
  const showing = createObservableRecord({ serverAdsData: undefined as ServerAd | undefined });
  const latest = createLatest();
  let pods: AdPod[] = [];
  let viewersSpeed = normalSpeed;
  /** Where the viewer wanted to go when a break came first. */
  let wanted: number | undefined;
  let areLeftOut = false;

  /** Advertisements play at normal speed, and nothing in them can be skipped. */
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
    const breaks = await latest(trackMediaTrailorURL(trackingUrl)).catch(() => []);
    pods = parseAvailsData(breaks, startPosition);
  }

  return {
    showing,
    end() {
      clear();
      areLeftOut = false;
    },
    loadSchedule,
    /** For a stream that has loaded; without a schedule it has no advertisements. */
    begin(content: PlayerContent) {
      clear();
      return loadSchedule(content);
    },
    areLeftOut: () => areLeftOut,
    /** They may be what keeps the title from playing: it begins anew without them. */
    leaveOut() {
      areLeftOut = true;
    },
    /** It has failed once more. They weren't to blame, unless it has played without them. */
    takeBack() {
      if (pods.length > 0) areLeftOut = false;
    },
    /** Where the picture has to go for a viewer who wants to see a position. */
    wayTo(position: number) {
      const pod = breakBefore(pods, position);
      const isOwed = playsEveryBreak && pod && !pod.hasWatched;
      wanted = isOwed && position > pod.endTime ? position : undefined;
      return isOwed ? pod.startTime : behindSeen(pods, position);
    },
    stepBackTo: (position: number) => beforeSeen(pods, position),
    /** Where the viewer is in the title itself: what they come back to another time. */
    placeOf(position: number) {
      const place = wanted ?? breakAt(pods, position)?.startTime ?? position;
      return areLeftOut ? withoutBreaks(pods, place) : place;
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
