import { StackActions } from '@react-navigation/native';
import { type CallbackData, refusalToast } from '#/components';
import { RADIO } from '#/constants/radio';
import { REDIRECTION_TYPE } from '#/constants/rails';
import { handleSubscriptionEntryFlow } from '#/flows/subscription';
import { readLink } from '#/navigation/links';
import { navigationRef, openPage } from '#/navigation/navigationRef';
import { openPlayer } from '#/navigation/openPlayer';
import { routeNames } from '#/navigation/routes';
import { openLink } from '#/platform/system';
import { store } from '#/store';
import { selectIsSignedIn, selectMenu } from '#/store/selectors';

/** A card that was pressed, or a slide of a banner. */
export interface Content extends CallbackData {
  /** The viewer asked to watch: films and trailers play at once. */
  fromHeroBanner?: boolean;
  /** A banner's link. */
  redirectionType?: string;
  redirectionUrl?: string;
}

/** What the page that opens something adds. */
export interface Opener {
  /** The page's name for analytics. */
  fromScreen?: string;
  /** The category whose sports it shows. */
  categoryId?: string;
  /** Guests may look at its channels. */
  liveForGuests?: boolean;
}

type Identified = Content & { id: string; contentType: string };

const isGuest = () => !selectIsSignedIn(store.getState());

function openDetails({ id, contentType, ...more }: Identified) {
  openPage(routeNames.DETAILS_PAGE, {
    contentId: id,
    contentType,
    seasonId: more.seasonId,
    episodeId: more.episodeId,
    seasonNumber: more.seasonNumber,
    episodeNumber: more.episodeNumber,
    watchDuration: more.watchDuration,
  });
}

function openPlayable(content: Identified, { fromScreen }: Opener) {
  if (!content.fromHeroBanner) {
    openDetails(content);
    return;
  }
  const title = { contentId: content.id, contentType: content.contentType, fromHeroBanner: true };
  if (isGuest()) {
    openPage(routeNames.SIGN_IN_COMPONENT, { navigateToPlayer: title, fromScreen });
  } else {
    const { title: contentTitle, contentImageUri: coverImage } = content;
    openPlayer({ ...title, contentTitle, coverImage });
  }
}

function openChannel(
  { id, contentId, epgInfo }: Identified,
  { fromScreen, liveForGuests }: Opener,
) {
  if (isGuest() && !liveForGuests) {
    openPage(routeNames.SIGN_IN_COMPONENT, { navigateFromLive: true, fromScreen });
    return;
  }
  openPage(routeNames.LIVE_DETAILS, {
    contentId: epgInfo?.contentId ?? contentId ?? id,
    contentType: 'channel',
    eventId: epgInfo?.selectedEpgId,
  });
}

/** Stations play on a tab of their own, as long as the menu has it. */
function openRadio() {
  const tab = selectMenu(store.getState()).find(({ defaultTabName }) => defaultTabName === RADIO);
  if (tab) {
    navigationRef.dispatch(StackActions.popTo(routeNames.HOME_SCREEN, { screen: tab.id }));
  }
}

function openInternalLink(url: string, opener: Opener) {
  const link = readLink(url);
  if (link && 'contentId' in link) {
    openContent({ id: link.contentId, contentType: link.contentType }, opener);
  } else if (!url.includes('/user/subscriptions')) {
    openPage(routeNames.BROWSER, { redirectUrl: url });
  } else if (isGuest()) {
    openPage(routeNames.SIGN_IN_COMPONENT, { fromScreen: opener.fromScreen });
  } else {
    const query = Object.fromEntries(new URLSearchParams(url.split('?')[1]));
    const { source, tvodSource = source, contentId, contentType } = query;
    handleSubscriptionEntryFlow({ source, tvodSource, contentId, contentType }, { query });
  }
}

/** Follows the link of a banner; one without an address leads nowhere. */
export function openBannerLink({ redirectionType, redirectionUrl }: Content, opener: Opener = {}) {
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

/** Where each kind of content leads. Services write the kinds in different cases. */
const openers: Record<string, (content: Identified, opener: Opener) => void> = {
  series: openDetails,
  movies: openPlayable,
  trailer: openPlayable,
  channel: openChannel,
  'live tv': (channel, opener) =>
    channel.channelType === RADIO ? openRadio() : openChannel(channel, opener),
  radio: openRadio,
  epg: openChannel,
  sports: ({ id, contentId, title }, { categoryId }) =>
    openPage(routeNames.SPORT_SCREEN, { categoryId, linkToPage: contentId ?? id, title }),
  page_category: ({ id, contentId, title }) =>
    openPage(routeNames.SPORT_SCREEN, { categoryId: contentId, linkToPage: id, title }),
  custom_banner: openBannerLink,
};

/** The way from anything that stands for a title, a channel or a link to what it stands for. */
export function openContent(content: Content, opener: Opener = {}) {
  const { id, contentType } = content;
  if (!id || !contentType) {
    refusalToast(
      'ContentId or ContentType are not available in meta data!',
      `Error: id ${id ?? null} contentType ${contentType ?? null}`,
    );
    return;
  }
  const kind = contentType.toLowerCase();
  const open = openers[kind];
  if (open) open({ ...content, id, contentType: kind }, opener);
  else refusalToast(`This ${contentType} (contentType) is not supported yet.`, 'Work-in-progress');
}
