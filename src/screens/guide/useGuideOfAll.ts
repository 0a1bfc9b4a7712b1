import { useEffect, useRef, useState } from 'react';
import { useNearEnd } from '#/components';
import { createGuidePager } from '#/flows/guidePager';
import { useGuideDays } from '#/flows/useGuideDays';
import { useFetched } from '#/services/fetching/fetched';
import type { Pager } from '#/services/fetching/pager';
import { useRefresh } from '#/services/fetching/refresh';
import { fetchGenreList } from '#/services/guide';
import type { EpgChannel } from '#/services/records/channel';
import { useNow } from '#/utils/clock';
import { dayOf, hourOf, nextDay } from '#/utils/dates';

/** What is over before the current hour is nobody's business. */
const startOf = (day: number, now: number) => Math.max(day, hourOf(now));

/** The guide of all channels: the day and genre that the viewer chose, and what is known about them. */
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

  /** Another day goes on as far down as the viewer was. */
  const length = useRef(0);
  if (isKnown && !genre) length.current = items.length;
  useEffect(() => {
    if (pager.get().settled) pager.refresh();
    else pager.loadUpTo(length.current);
  }, [pager]);
  useRefresh(pager.refresh);
  const { see } = useNearEnd(items.length, failure ? undefined : pager.loadMore);

  const ofGenre = ({ genres: own }: EpgChannel) => !genre || own?.secondary.includes(genre);
  // Channels may name their genres in another language than the list of genres does.
  const known = pagers.get(`${day}`)?.get().items.filter(ofGenre);
  return {
    days,
    day,
    chooseDay,
    /** The chosen day is over, and today has taken its place. */
    isDayOver: day > chosenDay,
    genres: genres.answer ?? [],
    genre,
    chooseGenre,
    start: startOf(day, now),
    end: nextDay(day),
    /** Missing until they are known. All of a day's channels tell about those of a genre, too. */
    channels: isKnown ? items : known?.length ? known : undefined,
    hasFailed: !!failure,
    reload: pager.refresh,
    /** Tells which rows are in sight, so that the next ones can be asked for. */
    see,
  };
}

export type GuideOfAll = ReturnType<typeof useGuideOfAll>;
