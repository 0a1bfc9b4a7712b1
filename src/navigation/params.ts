import { useNavigation, useRoute } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import type { RailData } from '#/services/records/rail';
import type { ContentMeta, EpisodePlace } from '#/services/records/title';
import type { PackRecord, SideDoorLink, SubscriptionRecord } from '#/store/records';
import type { RouteName } from './routes';

/**
 * Where an episode belongs. Its own details don't tell: that is known from its series, and from the list that it was
 * chosen from.
 */
export interface SeriesPlace extends EpisodePlace {
  series: Pick<ContentMeta, 'contentId' | 'title' | 'isOpen' | 'seasonList'>;
}

export interface FullScreenPlayerParams {
  contentId: string;
  /** "movies", "tv_show" or "trailer". */
  contentType: string;
  contentTitle?: string;
  /** Shown while the stream loads. */
  coverImage?: string;
  /** Plays the title's trailer first. */
  playTrailer?: boolean;
  /** Leaving then leads to the title's page, as nothing else has shown it yet. */
  fromHeroBanner?: boolean;
  /** Of an episode. */
  place?: SeriesPlace;
}

/** A title, as the services that sell it name it. */
export interface SoldTitle {
  contentId: string;
  contentType: string;
}

/** A title or channel that somebody wants to watch, of a series with the episode. */
export interface WantedTitle extends SoldTitle {
  seasonId?: string;
  episodeId?: string;
}

/** Where a viewer comes from who is led to the plans, and what for. */
export interface SubscriptionEntryParams extends Partial<SoldTitle> {
  /** The viewer wants to add a smart card. */
  name?: boolean;
  /** Where they were. For what is rented `tvodSource` says so, and goes first. */
  source?: string;
  tvodSource?: string;
  /** What the viewer wants to watch: a purchase ends with it. */
  returnParams?: WantedTitle;
  /** The packs on offer, so that the page need not ask again. */
  prefetchedPacks?: PackRecord[];
}

interface DetailsPageParams {
  contentId: string;
  contentType?: string;
  /** What to choose of a series, by id or as search counts it. */
  seasonId?: string;
  episodeId?: string;
  seasonNumber?: number;
  episodeNumber?: number;
  /** Seconds watched. */
  watchDuration?: number;
  /** Plays as soon as it is known what: the viewer pressed play before they had signed in. */
  plays?: boolean;
}

/** Everything in a rail. Its first items may come with it, see `openSeeAll`. */
type ViewAllParams = Partial<RailData>;

/** What pages are opened with. A page without a row here takes nothing. */
interface KnownParams {
  HomeScreen:
    | {
        /** One of its tabs, by the id of the menu's entry. The radio takes a station, which `plays` at once. */
        screen?: string;
        params?: { stationId: string; plays?: boolean };
        /** Tablets show the settings in front of the tabs. */
        hasDrawer?: boolean;
      }
    | undefined;
  DetailsPage: DetailsPageParams;
  /** The episodes of a series, beginning with the given season. */
  SeriesEpisodes: { contentId: string; seasonId?: string };
  /** A film, an episode or a trailer. Open it with `openPlayer`. */
  FullScreenNewPlayer: FullScreenPlayerParams;
  IOSFullScreenNewPlayer: FullScreenPlayerParams;
  SignInComponent: {
    /** Where the viewer came from, for analytics. */
    fromScreen?: string;
  };
  /** The same above the page of a title or channel. */
  SignInFromDetail: { fromScreen?: string };
  /** A channel, or one of its programmes, which goes first. */
  LiveDetails: { contentId?: string; eventId?: string; contentType?: string };
  /** The guide of all channels, from the page of one of them and the day that was looked at there. */
  ProgramGuideFromLive: { selectedChannelId: string; day: number };
  /** One sport: the category that holds it, and its own page. */
  sports: { categoryId?: string; linkToPage?: string; title?: string };
  moreItemsSection: ViewAllParams;
  /** With a genre, what belongs to it is there at once. */
  SearchPage: { genre?: string };
  Browser: { redirectUrl: string };
  SideDoor: SideDoorLink;
  NewSubscription: SubscriptionEntryParams;
  /** `singlePackOnly`: there was nothing to choose from. */
  SelectedPlan: {
    selectedPlan: PackRecord;
    returnParams?: WantedTitle;
    singlePackOnly?: boolean;
  };
  /** One of the account's subscriptions or smart cards. */
  ManageProfile: { purchasedItem: SubscriptionRecord };
  MyProfiles: { fromNavHeader?: boolean };
  /**
   * Asks for the PIN of the profile to switch to. Without `profileId` it is the current profile's, which is then
   * removed (`resetPin`) or changed.
   */
  PinValidation: { profileId?: string; resetPin?: boolean };
  /** For the current profile unless `profileId` names another one. Needs a proof, see `handOverPinProof`. */
  SetPin: { isProfilePinExists: boolean; profileId?: string };
  /** Without `profileId` a profile is added. */
  AddEditProfile: { profileId?: string };
  AudioLanguage: { audioLanguage?: string };
  SubtitleLanguage: { subtitleLanguage?: string };
  VideoQuality: { videoQuality?: string };
  Genres: { genre?: string[] };
  LanguageSetting: { languages?: string[] };
  /** Without the flag the devices of the signed-in account; with it those of the sign-in that `heldSignIn` holds. */
  ManageDevices: { fromLimitReached?: boolean } | undefined;
  /** Changes one field of the account. Its name is also the key of its label. */
  UpdateAccount: {
    field: 'NAME' | 'EMAIL' | 'DOB' | 'MOBILE' | 'PASSWORD';
    /** What the account has now; never a password. */
    value?: string;
    /** The field is changed, not filled for the first time. */
    canBeUpdated: boolean;
  };
  /** `code`: from the link that the television shows. */
  PairWithTv: { code?: string } | undefined;
  /** Either `customPageName`, one of `PAGETYPE`, or `pageId`; then `pageType` is the title until the page has come. */
  CMSHome: { customPageName?: string; pageType?: string; pageId?: string };
}

export type RouteParams = {
  [Name in RouteName]: Name extends keyof KnownParams ? KnownParams[Name] : undefined;
};

/** Pages that open without parameters. */
export type PlainRoute = {
  [Name in RouteName]: undefined extends RouteParams[Name] ? Name : never;
}[RouteName];

export type AppNavigation = NativeStackNavigationProp<RouteParams>;

export const useAppNavigation = () => useNavigation<AppNavigation>();

/** The parameters of the page that asks; a page opened without any gets an empty record. */
export function useRouteParams<Name extends RouteName>() {
  return (useRoute().params ?? {}) as Partial<NonNullable<RouteParams[Name]>>;
}
