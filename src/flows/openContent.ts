import { StackActions } from '@react-navigation/native';
import { type CallbackData, CommonModal, refusalToast } from '#/components';
import { V3_CONTENT_TYPE } from '#/constants/content';
import { REDIRECTION_TYPE } from '#/constants/rails';
import { handleSubscriptionEntryFlow } from '#/flows/subscription';
import { readLink } from '#/navigation/links';
import { navigationRef, openPage } from '#/navigation/navigationRef';
import { openPlayer } from '#/navigation/openPlayer';
import { routeNames } from '#/navigation/routes';
import platformFlags from '#/platform/flags';
import { openLink } from '#/platform/system';
import type { RailItem } from '#/services/readers/railItem';
import { store } from '#/store';
import { selectIsSignedIn } from '#/store/selectors';
import { signInFor } from './signInFor';
import { stationPlace } from './stationPlace';

/** A card or banner that the viewer pressed. */
export interface Content extends CallbackData {
  /** The viewer pressed a play button: films and trailers open in the player instead of on their page. */
  fromHeroBanner?: boolean;
}

/** The page on which the viewer pressed the card or banner. */
export interface Opener {
  /** Name of the page for analytics. */
  fromScreen?: string;
  /**
   * On pages that list sports: the id of the category that contains the sports. A sport's own page needs it to fetch
   * its rails.
   */
  categoryId?: string;
  /** Whether guests can open channels without signing in. */
  liveForGuests?: boolean;
}

type Identified = Content & { contentType: string };

const isGuest = () => !selectIsSignedIn(store.getState());

function openDetails({ id, contentType, ...more }: Identified, { fromScreen }: Opener) {
  const params = {
    contentId: id,
    contentType,
    seasonId: more.seasonId,
    episodeId: more.episodeId,
    seasonNumber: more.seasonNumber,
    episodeNumber: more.episodeNumber,
    watchDuration: more.watchDuration,
  };
  if (more.fromHeroBanner && isGuest()) {
    const plays = contentType !== V3_CONTENT_TYPE.SERIES;
    signInFor(
      { page: { name: routeNames.DETAILS_PAGE, params: { ...params, plays } } },
      fromScreen,
    );
  } else {
    openPage(routeNames.DETAILS_PAGE, params);
  }
}

function openPlayable(content: Identified, opener: Opener) {
  // Guests have to sign in before they can play anything. `openDetails` takes care of that.
  if (!content.fromHeroBanner || isGuest()) {
    openDetails(content, opener);
    return;
  }
  const { id: contentId, contentType, title: contentTitle } = content;
  const coverImage = content.boxCoverImage || content.coverImage;
  openPlayer({ contentId, contentType, fromHeroBanner: true, contentTitle, coverImage });
}

function openChannel(
  { id: contentId, contentType, eventId }: Identified,
  { fromScreen, liveForGuests }: Opener,
) {
  const params = { contentId, contentType, eventId };
  if (isGuest() && !liveForGuests) {
    signInFor({ page: { name: routeNames.LIVE_DETAILS, params } }, fromScreen);
  } else {
    openPage(routeNames.LIVE_DETAILS, params);
  }
}

const openTab = (place: { screen: string; params?: object }) =>
  navigationRef.dispatch(StackActions.popTo(routeNames.HOME_SCREEN, place));

/** Radio stations play on the radio tab. Without that tab in the menu, nothing happens. */
function openRadio({ id: stationId }: Identified) {
  const place = stationPlace(stationId);
  if (place) openTab(place);
}

function openPlans(url: string, { fromScreen }: Opener) {
  const query = Object.fromEntries(new URLSearchParams(url.split('?')[1]));
  const { source, tvodSource = source, contentId, contentType } = query;
  const entry = { source, tvodSource, contentId, contentType };
  if (isGuest()) signInFor({ plans: { entry, query } }, fromScreen);
  else handleSubscriptionEntryFlow(entry, { query });
}

function openInternalLink(url: string, opener: Opener) {
  const link = readLink(url);
  const leadsToPlans = url.includes('/user/subscriptions');
  if (link && 'contentId' in link && link.contentId) {
    openContent({ id: link.contentId, contentType: link.contentType }, opener);
  } else if (link && 'tab' in link) {
    openTab({ screen: link.tab });
  } else if (platformFlags.isTV) {
    // A remote can't operate web pages or payment forms, so the viewer sees what to do on another device.
    CommonModal.show(
      leadsToPlans
        ? { title: 'subscribe', description: 'subscribe_elsewhere' }
        : { title: 'open_below_url', description: url },
    );
  } else if (leadsToPlans) {
    openPlans(url, opener);
  } else {
    openPage(routeNames.BROWSER, { redirectUrl: url });
  }
}

export function openBannerLink(
  { redirectionType, redirectionUrl }: Pick<RailItem, 'redirectionType' | 'redirectionUrl'>,
  opener: Opener = {},
) {
  if (!redirectionUrl) return;
  if (redirectionType === REDIRECTION_TYPE.INTERNAL_URL) openInternalLink(redirectionUrl, opener);
  else if (redirectionType === REDIRECTION_TYPE.EXTERNAL_URL) openLink(redirectionUrl);
  else {
    refusalToast(
      `This redirection type (${redirectionType}) is not supported yet.`,
      'Work-in-progress',
    );
  }
}

const openers: Record<string, (content: Identified, opener: Opener) => void> = {
  [V3_CONTENT_TYPE.SERIES]: openDetails,
  [V3_CONTENT_TYPE.MOVIE]: openPlayable,
  [V3_CONTENT_TYPE.TRAILER]: openPlayable,
  [V3_CONTENT_TYPE.LIVE]: openChannel,
  [V3_CONTENT_TYPE.RADIO]: openRadio,
  [V3_CONTENT_TYPE.PAGE_CATEGORY]: ({ id, categoryId, title }, opener) =>
    openPage(routeNames.SPORT_SCREEN, {
      categoryId: categoryId ?? opener.categoryId,
      linkToPage: id,
      title,
    }),
  [V3_CONTENT_TYPE.GENRE]: ({ title }) => openPage(routeNames.SEARCH_PAGE, { genre: title }),
  [V3_CONTENT_TYPE.CUSTOM_BANNER]: openBannerLink,
};

export function openContent(content: Content, opener: Opener = {}) {
  const { id, eventId, contentType } = content;
  // On televisions, a programme among search results has an `eventId`, but not the `id` of its channel.
  if (!(id || eventId) || !contentType) {
    refusalToast(
      'ContentId or ContentType are not available in meta data!',
      `Error: id ${id || null} contentType ${contentType ?? null}`,
    );
    return;
  }
  const open = openers[contentType];
  if (open) open({ ...content, contentType }, opener);
  else refusalToast(`This ${contentType} (contentType) is not supported yet.`, 'Work-in-progress');
}
