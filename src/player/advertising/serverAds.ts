import { createLatest } from '#/services/latest';
import { trackMediaTrailorURL } from '#/services/playback';
import { createObservableRecord } from '#/utils/observableRecord';
import { normalSpeed } from '../constants';
import type { PlayerControlStore } from '../controlStore';
import type { PlayerContent } from '../types';
import type { ServerAd } from './adPods';
import { type AdPod, adAt, markWatched, parseAvailsData } from './adPods';

/** Follows the advertisements that are part of a stream. */
export function createServerAds(control$: PlayerControlStore) {
  const showing = createObservableRecord({ serverAdsData: undefined as ServerAd | undefined });
  const latest = createLatest();
  let pods: AdPod[] = [];
  let viewersSpeed = normalSpeed;

  /** Advertisements play at normal speed. */
  function show(ad?: ServerAd) {
    if (ad && !showing.get('serverAdsData')) {
      viewersSpeed = control$.get('selectedPlaybackSpeed');
      control$.set('selectedPlaybackSpeed', normalSpeed);
    } else if (!ad && showing.get('serverAdsData')) {
      control$.set('selectedPlaybackSpeed', viewersSpeed);
    }
    showing.set('serverAdsData', ad);
  }

  function end() {
    latest.cancel();
    pods = [];
    show();
  }

  return {
    showing,
    getPods: () => pods,
    end,
    /** For a stream that has loaded; without a schedule it has no advertisements. */
    async begin({ trackingUrl, startPosition }: PlayerContent) {
      end();
      if (!trackingUrl) return;
      const breaks = await latest(trackMediaTrailorURL(trackingUrl)).catch(() => []);
      pods = parseAvailsData(breaks, startPosition);
    },
    moved(position: number) {
      const earlier = showing.get('serverAdsData');
      if (earlier) pods = markWatched(pods, earlier, position);
      const ad = adAt(pods, position);
      if (ad !== earlier) show(ad);
    },
  };
}
