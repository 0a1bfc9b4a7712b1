import type { Profile } from '../accounts/account';
import { unknownProfile } from '../accounts/profiles';
import { platformConfiguration } from '../configuration';
import { type Call, del, get, ok, post, type Route, refuse, type SignedInCall } from '../routes';
import { type Content, findContent, playingSeconds } from './contents';
import { picture } from './fields';
import { channelItem, railItem, trailerItem } from './items';
import { pageOf } from './paging';
import { episodeDetails } from './records';
import { listsOf, type Progress } from './state';
import { findTitle } from './titles';

/** What the platform remembers of a viewer: the list, the opinions, and where each title was left. */

const auth = { auth: true } as const;
const unknownContent = () => refuse('#ERR-500-404', 'This title does not exist', 404);

const idIn = (value: unknown) => String(value ?? '');

/** Until somebody is chosen the account's first profile watches. */
const findProfile = ({ session, headers }: Pick<Call, 'session' | 'headers'>) => {
  const profiles = session?.account.profiles ?? [];
  const { profileid: chosen } = headers;
  return chosen ? profiles.find(({ id }) => idIn(id) === chosen) : profiles[0];
};

const viewerLists = (call: SignedInCall) =>
  listsOf(call.state.catalogue, findProfile(call) as Profile);

/** Whoever goes on with a profile that was deleted gets nobody else's lists. */
const refuseDeletedProfiles = (route: Route): Route => ({
  ...route,
  handler: (call) => (findProfile(call) ? route.handler(call) : unknownProfile()),
});

/** "LIVE" and "VOD" name the kinds when they are asked for; their records say it in other words. */
const favouriteItem = (content: Content) => {
  if (content.kind === 'channel')
    return { ...channelItem(content.channel), contentType: 'LIVE TV' };
  if (content.kind === 'trailer') return trailerItem(content.title);
  return railItem(content.kind === 'episode' ? content.place.title : content.title);
};

const kindsByType: Record<string, string[]> = {
  LIVE: ['LIVE TV'],
  MOVIE: ['movies'],
  MOVIES: ['movies'],
  VOD: ['movies', 'series'],
};

const showFavourites = (call: SignedInCall) => {
  const kinds = kindsByType[call.query.contentTypes ?? ''];
  const items = viewerLists(call)
    .favourites.flatMap((id) => findContent(id) ?? [])
    .map(favouriteItem)
    .filter(({ contentType }) => !kinds || kinds.includes(contentType));
  return ok(pageOf(items, call.query), { count: items.length, seeAllFlag: items.length > 6 });
};

const addFavourite = (call: SignedInCall) => {
  const contentId = idIn(call.body.contentId);
  if (!findContent(contentId)) return unknownContent();
  const lists = viewerLists(call);
  lists.favourites = [contentId, ...lists.favourites.filter((id) => id !== contentId)];
  return ok({ contentId, contentType: call.body.contentType });
};

const removeFavourite = (call: SignedInCall) => {
  const lists = viewerLists(call);
  lists.favourites = lists.favourites.filter((id) => id !== call.params.id);
  return ok({ contentId: call.params.id });
};

/** Readers take any data as a yes, so a single title that isn't on the list gets none. */
const checkFavourites = (call: SignedInCall) => {
  const { favourites } = viewerLists(call);
  const asked = idIn(call.query.ids).split(',').filter(Boolean);
  const marked = asked.filter((id) => favourites.includes(id));
  if (asked.length === 1 && marked.length === 0) return ok(null);
  return ok(Object.fromEntries(marked.map((id) => [id, true])));
};

const showOpinion = (call: SignedInCall) => {
  const opinion = viewerLists(call).opinions.get(call.params.id ?? '');
  return ok({ like: opinion === 'like', dislike: opinion === 'dislike' });
};

const changeOpinion = (call: SignedInCall) => {
  const contentId = idIn(call.body.contentId);
  if (!findContent(contentId)) return unknownContent();
  const { opinions } = viewerLists(call);
  const action = idIn(call.body.actionType);
  if (action === 'LIKE' || action === 'DISLIKE') {
    opinions.set(contentId, action === 'LIKE' ? 'like' : 'dislike');
  } else if (action === 'UNLIKE' || action === 'UNDISLIKE') {
    opinions.delete(contentId);
  } else {
    return refuse('#ERR-500-400', 'Unknown action', 400);
  }
  return ok({ contentId });
};

const historyEntry = (progress: Progress, origin: string, isPrimary: boolean) => {
  const content = findContent(progress.contentId);
  if (content?.kind !== 'title' && content?.kind !== 'episode') return [];
  const { contentId, seconds, order: _order, ...saved } = progress;
  const record =
    content.kind === 'episode' ? episodeDetails(content.place, origin) : railItem(content.title);
  return [
    {
      contentId,
      contentEditorial: { ...record, watchDuration: seconds },
      progress: Math.round((seconds / playingSeconds(content)) * 100),
      primary: isPrimary,
      ...saved,
    },
  ];
};

/** A series stands in the list once, with the episode watched last. */
const seriesOf = (contentId: string) => {
  const content = findContent(contentId);
  return content?.kind === 'episode' ? content.place.title.id : contentId;
};

const showContinueWatching = (call: SignedInCall) => {
  const latestFirst = [...viewerLists(call).progress.values()].sort((a, b) => b.order - a.order);
  const shown = latestFirst.filter(
    ({ contentId }, index) =>
      latestFirst.findIndex((one) => seriesOf(one.contentId) === seriesOf(contentId)) === index,
  );
  const entries = pageOf(shown, call.query).flatMap((one) => {
    const id = seriesOf(one.contentId);
    // Cards write the title over the picture, so theirs is the one without lettering.
    const looks = { title: findTitle(id)?.title, customWebBannerImage: picture('scenes', id) };
    return historyEntry(one, call.origin, true).map((entry) => ({
      ...entry,
      contentEditorial: { ...entry.contentEditorial, ...looks },
    }));
  });
  const extra = { count: shown.length, seeAllFlag: shown.length > 6 };
  return ok(
    { contentHistories: entries, historyCount: shown.length, seeAll: extra.seeAllFlag },
    extra,
  );
};

/** Of a film its one entry, of a series every episode begun; the latest comes last. */
const showHistory = (call: SignedInCall, contentId: string) => {
  const entries = [...viewerLists(call).progress.values()]
    .filter((one) => one.contentId === contentId || seriesOf(one.contentId) === contentId)
    .sort((a, b) => a.order - b.order);
  const histories = entries.flatMap((one, index) =>
    historyEntry(one, call.origin, index === entries.length - 1),
  );
  return ok({ contentHistories: histories, historyCount: histories.length });
};

/**
 * Players go on reporting after they have asked to forget a title, so a position near the end is
 * itself a reason to forget: the title would open on its last second otherwise.
 */
const reportProgress = (call: SignedInCall) => {
  const { body, state, headers, origin } = call;
  const contentId = idIn(body.contentId);
  const content = findContent(contentId);
  if (!content || content.kind === 'channel') return unknownContent();
  const seconds = Number(body.secondsOfContentWatched ?? body.watchDuration);
  if (!Number.isFinite(seconds)) return refuse('#ERR-500-400', 'The position is missing', 400);

  const { continueWatching } = platformConfiguration(state, origin, idIn(headers.platform));
  const isFilm = content.kind === 'title' && content.title.type === 'movies';
  const threshold = (isFilm ? continueWatching?.movie : continueWatching?.web_series)
    ?.exit_threshold;
  const { progress } = viewerLists(call);
  if (seconds <= 0 || seconds / playingSeconds(content) >= (threshold ?? 1)) {
    progress.delete(contentId);
    return ok();
  }
  state.catalogue.reports += 1;
  const { savedVideoQuality, savedSubtitleLanguage, savedAudioLanguage } = body;
  progress.set(contentId, {
    contentId,
    seconds,
    order: state.catalogue.reports,
    savedVideoQuality,
    savedSubtitleLanguage,
    savedAudioLanguage,
  });
  return ok();
};

const forgetProgress = (call: SignedInCall) => {
  const series = seriesOf(idIn(call.body.contentId ?? call.query.contentId));
  const { progress } = viewerLists(call);
  for (const id of [...progress.keys()]) {
    if (seriesOf(id) === series) progress.delete(id);
  }
  return ok();
};

const events = 'subscriber-event-service';

export const viewerRoutes = [
  get(`${events}/v3/favourites`, showFavourites, auth),
  post(`${events}/v3/favourites`, addFavourite, auth),
  del(`${events}/v3/favourites/:id`, removeFavourite, auth),
  get(`${events}/v3/favourites/fetch`, checkFavourites, auth),
  get(`${events}/v1/content/user/like/:id/fetch`, showOpinion, auth),
  post(`${events}/v1/content/user/like`, changeOpinion, auth),
  get(`${events}/v3/continue-watch/continue`, showContinueWatching, auth),
  get(
    `${events}/v3/continue-watch/content/recent`,
    (call) => showHistory(call, call.query.contentId ?? ''),
    auth,
  ),
  get(
    `${events}/v3/continue-watch/content/recent/:id`,
    (call) => showHistory(call, call.params.id ?? ''),
    auth,
  ),
  del(`${events}/v3/continue-watch`, forgetProgress, auth),
  post('subscriber-activity-producer/v3/subscriber-continue-watch', reportProgress, auth),
].map(refuseDeletedProfiles);
