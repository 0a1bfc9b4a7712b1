import type { Profile } from '../accounts/account';
import { unknownProfile } from '../accounts/profiles';
import { isTelevision } from '../platform';
import { type Call, del, get, ok, post, type Route, refuse, type SignedInCall } from '../routes';
import { type Content, findContent, playingSeconds } from './contents';
import { begunItem, favourite, favouriteChannel, favouriteTrailer } from './items';
import { pageOf } from './paging';
import { listsOf, type Progress } from './state';
import { asPromised } from './televisionFields';

/** What the platform stores for a viewer: favourites, likes and dislikes, and positions in titles. */

const auth = { auth: true } as const;
const unknownContent = () => refuse('#ERR-500-404', 'This title does not exist', 404);

const idIn = (value: unknown) => String(value ?? '');

/** Until a profile is chosen, requests count for the first profile of the account. */
const findProfile = ({ session, headers }: Pick<Call, 'session' | 'headers'>) => {
  const profiles = session?.account.profiles ?? [];
  const { profileid: chosen } = headers;
  return chosen ? profiles.find(({ id }) => idIn(id) === chosen) : profiles[0];
};

const viewerLists = (call: SignedInCall) =>
  listsOf(call.state.catalogue, findProfile(call) as Profile);

/** Refuses requests of a deleted profile, so that they don't change the lists of another one. */
const refuseDeletedProfiles = (route: Route): Route => ({
  ...route,
  handler: (call) => (findProfile(call) ? route.handler(call) : unknownProfile()),
});

const favouriteItem = (content: Content, call: Call) => {
  if (content.kind === 'channel') return favouriteChannel(content.channel);
  if (content.kind === 'trailer') return favouriteTrailer(content.title, call);
  return favourite(content.kind === 'episode' ? content.place.title : content.title);
};

/** Here `offset` is the number of a page. Both 0 and 1 are the first page. */
const favouritesPage = <Item>(items: Item[], { limit = '20', offset = '0' }: Call['query']) =>
  pageOf(items, { limit, offset: `${(Math.max(1, Number(offset)) - 1) * Number(limit)}` });

const showFavourites = (call: SignedInCall) => {
  const kinds = call.query.contentTypes?.split(',').filter(Boolean) ?? [];
  const items = viewerLists(call)
    .favourites.flatMap((id) => findContent(id) ?? [])
    .map((content) => favouriteItem(content, call))
    .filter(
      ({ contentType }) =>
        kinds.length === 0 || kinds.includes(contentType === 'LIVE TV' ? 'LIVE' : 'VOD'),
    );
  const shown = favouritesPage(items, call.query);
  return ok(
    shown.map((item) => asPromised(call, 'favourite', item)),
    {
      count: items.length,
      seeAllFlag: items.length > 6,
    },
  );
};

/** Televisions get no data in the response, only the success. */
const changed = (call: Call) => ok(isTelevision(call) ? null : 'Done');

const addFavourite = (call: SignedInCall) => {
  const contentId = idIn(call.body.contentId);
  if (!findContent(contentId)) return unknownContent();
  const lists = viewerLists(call);
  lists.favourites = [contentId, ...lists.favourites.filter((id) => id !== contentId)];
  return changed(call);
};

const removeFavourite = (call: SignedInCall) => {
  const lists = viewerLists(call);
  lists.favourites = lists.favourites.filter((id) => id !== call.params.id);
  return changed(call);
};

const checkFavourites = (call: SignedInCall) => {
  const { favourites } = viewerLists(call);
  const asked = idIn(call.query.ids).split(',').filter(Boolean);
  // Televisions only ask about one title at a time.
  if (isTelevision(call)) return ok(asked.some((id) => favourites.includes(id)));
  return ok(Object.fromEntries(asked.map((id) => [id, favourites.includes(id)])));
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

/** Returns the film or episode with this id. Positions aren't stored for other contents. */
const findWatched = (contentId: string) => {
  const content = findContent(contentId);
  return content?.kind === 'title' || content?.kind === 'episode' ? content : undefined;
};

type Watched = NonNullable<ReturnType<typeof findWatched>>;

/** `describe` returns the fields of the title, which have other names in each service. */
const historyEntry = (
  progress: Progress,
  isPrimary: boolean,
  describe: (content: Watched) => object,
) => {
  const { contentId, seconds, order: _order, ...saved } = progress;
  const content = findWatched(contentId);
  if (!content) return [];
  return [
    {
      contentEditorial: { watchDuration: seconds, ...describe(content) },
      progress: Math.round((seconds / playingSeconds(content)) * 100),
      primary: isPrimary,
      ...saved,
    },
  ];
};

/** The history lists a series only once, with the episode watched last. Returns the id of the series for an episode. */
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
  const cardOf = (content: Watched) =>
    content.kind === 'episode'
      ? begunItem(content.place.title, content.place, call)
      : begunItem(content.title, undefined, call);
  const contentHistories = pageOf(shown, call.query)
    .flatMap((one) => historyEntry(one, true, cardOf))
    .map((entry) => asPromised(call, 'historyEntry', entry));
  const seeAll = shown.length > 6;
  return isTelevision(call)
    ? ok({ contentHistories }, { count: shown.length, seeAllFlag: seeAll })
    : ok({ contentHistories, historyCount: `${shown.length}`, seeAll });
};

const placeOf = (content: Watched) => {
  if (content.kind === 'title') return { id: content.title.id };
  const { id, seasonId, season, number } = content.place;
  return { id, seasonId, seasonNumber: season.number, episodeNo: number };
};

/** Returns the entry of a film, or those of all episodes of a series that were begun, the latest last. */
const showHistory = (call: SignedInCall, contentId: string, describe = placeOf) => {
  const entries = [...viewerLists(call).progress.values()]
    .filter((one) => one.contentId === contentId || seriesOf(one.contentId) === contentId)
    .sort((a, b) => a.order - b.order);
  if (entries.length === 0) return refuse('#ERR-500-404', 'Nothing was watched');
  const contentHistories = entries
    .flatMap((one, index) => historyEntry(one, index === entries.length - 1, describe))
    .map(({ contentEditorial, ...entry }) =>
      asPromised(call, 'historyEntry', {
        ...entry,
        contentEditorial: asPromised(call, 'watchedTitle', contentEditorial),
      }),
    );
  return ok({ contentHistories, historyCount: `${entries.length}` });
};

/** In the list of a series' episodes, phones get the watched share but not the seconds. */
const placeWithoutSeconds = (content: Watched) => ({
  ...placeOf(content),
  watchDuration: undefined,
});

/**
 * Televisions send the position as `secondsOfContentWatched`, phones as `watchDuration`. Only for a finished title do
 * phones use the other name, too.
 */
const reportProgress = (call: SignedInCall) => {
  const { body, state } = call;
  const contentId = idIn(body.contentId);
  if (!findWatched(contentId)) return unknownContent();
  const { secondsOfContentWatched, watchDuration = secondsOfContentWatched } = body;
  const seconds = Number(isTelevision(call) ? secondsOfContentWatched : watchDuration);
  if (!Number.isFinite(seconds)) return refuse('#ERR-500-400', 'The position is missing', 400);
  const { progress } = viewerLists(call);
  if (seconds <= 0) {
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

/** For a series, only removes the episode that is named. */
const forgetProgress = (call: SignedInCall) => {
  const { contentId, contentType } = call.body;
  // The real service accepts this path only with a slash at the end.
  if (!call.path.endsWith('/') || contentType !== 'VOD') return unknownContent();
  viewerLists(call).progress.delete(idIn(contentId));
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
    // Televisions use the path above for series, too.
    (call) =>
      isTelevision(call)
        ? unknownContent()
        : showHistory(call, call.params.id ?? '', placeWithoutSeconds),
    auth,
  ),
  del(`${events}/v3/continue-watch`, forgetProgress, auth),
  post('subscriber-activity-producer/v3/subscriber-continue-watch', reportProgress, auth),
].map(refuseDeletedProfiles);
