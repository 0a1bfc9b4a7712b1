import { useEffect, useRef, useState } from 'react';
import { useNearEnd } from '#/components';
import { createGuidePager } from '#/flows/guidePager';
import { useGuideDays } from '#/flows/useGuideDays';
import { useFetched } from '#/services/fetching/fetched';
import type { Pager } from '#/services/fetching/pager';
import { useRefresh } from '#/services/fetching/refresh';
import { fetchGenreList } from '#/services/guide';
import type { EpgChannel } from '#/services/readers/channel';
import { useNow } from '#/utils/clock';
import { dayOf, hourOf, nextDay } from '#/utils/dates';

/** The guide of a day starts at midnight, today's guide at the current hour. */
const startOf = (day: number, now: number) => Math.max(day, hourOf(now));

export function useGuideOfAll(selectedChannelId: string, openedFor: number) {
  const now = useNow();
  const today = dayOf(now);
  const days = useGuideDays(selectedChannelId, today);
  const [chosenDay, chooseDay] = useState(openedFor);
  const day = Math.max(chosenDay, today);
  const [genre, chooseGenre] = useState<string>();
  const genres = useFetched(fetchGenreList);

  const pagers = useRef(new Map<string, Pager<EpgChannel>>()).current;
  const key = genre ? `${day}/${genre}` : `${day}`;
  const pager =
    pagers.get(key) ??
    createGuidePager({
      startOf: () => startOf(day, Date.now()),
      genre,
      selectedId: genre ? undefined : selectedChannelId,
    });
  pagers.set(key, pager);
  const { items, settled, failure } = pager.useValue();
  const isKnown = items.length > 0 || (settled && !failure);

  /** The number of loaded channels. Another day loads as many, so that the list keeps its scroll position. */
  const length = useRef(0);
  if (isKnown && !genre) length.current = items.length;
  useEffect(() => {
    if (pager.get().settled) pager.refresh();
    else pager.loadUpTo(length.current);
  }, [pager]);
  useRefresh(pager.refresh);
  const { see } = useNearEnd(items.length, failure ? undefined : pager.loadMore);

  const ofGenre = ({ genres: own }: EpgChannel) => !genre || own?.secondary.includes(genre);
  // Until the channels of a genre are loaded, the guide shows those that it knows from the list of all channels.
  const known = pagers.get(`${day}`)?.get().items.filter(ofGenre);
  return {
    days,
    day,
    chooseDay,
    /** The chosen day ended at midnight, so the guide shows the new day. */
    isDayOver: day > chosenDay,
    genres: genres.answer ?? [],
    genre,
    chooseGenre,
    start: startOf(day, now),
    end: nextDay(day),
    channels: isKnown ? items : known?.length ? known : undefined,
    hasFailed: !!failure,
    reload: pager.refresh,
    /** Takes the last visible row and the number of visible rows, and loads more channels near the end. */
    see,
  };
}

export type GuideOfAll = ReturnType<typeof useGuideOfAll>;
