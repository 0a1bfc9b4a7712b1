import { useEffect, useState } from 'react';
import { useGuideDays } from '#/flows/useGuideDays';
import { useFetched } from '#/services/fetched';
import { useFetchedParts } from '#/services/fetchedParts';
import { fetchGenreList, getMyBoxEpgByEpoch } from '#/services/guide';
import { useRefresh } from '#/services/refresh';
import type { EpgChannel } from '#/store/records';
import { useNow } from '#/utils/clock';
import { dayOf, hourOf, nextDay } from '#/utils/dates';
import { flattenGenres } from '#/utils/genres';

/** The guide of all channels: the day and genre that the viewer chose, and what is known about them. */
export function useGuideOfAll(selectedChannelId: string, openedFor: number) {
  const now = useNow();
  const today = dayOf(now);
  const days = useGuideDays(selectedChannelId, today);
  const [chosenDay, chooseDay] = useState(openedFor);
  const day = Math.max(chosenDay, today);
  const [genre, chooseGenre] = useState<string>();
  const genres = useFetched(fetchGenreList);

  /** What is over before the current hour is nobody's business. */
  const start = day === today ? hourOf(now) : day;

  const { parts, failed, load } = useFetchedParts<string, EpgChannel[]>(() =>
    getMyBoxEpgByEpoch(start, genre),
  );
  const key = genre ? `${day}/${genre}` : `${day}`;
  // biome-ignore lint/correctness/useExhaustiveDependencies: for each day and genre
  useEffect(() => load(key), [key]);
  useRefresh(() => load(key));

  const ofGenre = ({ genres: groups }: EpgChannel) =>
    !genre || flattenGenres(groups).secondary.includes(genre);
  return {
    days,
    day,
    chooseDay,
    /** The chosen day is over, and today has taken its place. */
    isDayOver: day > chosenDay,
    genres: genres.answer ?? [],
    genre,
    chooseGenre,
    start,
    end: nextDay(day),
    /** Missing until they are known. All of a day's channels tell about those of a genre, too. */
    channels: parts[key] ?? parts[`${day}`]?.filter(ofGenre),
    hasFailed: !!failed[key],
    reload: () => load(key),
  };
}

export type GuideOfAll = ReturnType<typeof useGuideOfAll>;
