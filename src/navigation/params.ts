import { useNavigation, useRoute } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import type { RailData } from '#/services/readers/rail';
import type { ContentMeta, EpisodeNumbers } from '#/services/readers/title';
import type { PackRecord, SideDoorLink, SubscriptionRecord } from '#/store/types';
import type { PaidContent, PaidTitle } from '#/utils/access';
import type { RouteName } from './routes';

/**
 * The series and season of an episode. The service doesn't send them with the episode's details, so the page that
 * opens the player passes them on.
 */
export interface EpisodeContext extends EpisodeNumbers {
  series: Pick<ContentMeta, 'contentId' | 'title' | 'isOpen' | 'seasonList'>;
}

export interface FullScreenPlayerParams {
  contentId: string;
  /** "movies", "tv_show" or "trailer". */
  contentType: string;
  contentTitle?: string;
  /** Shown while the stream loads. */
  coverImage?: string;
  /** Plays the trailer, then the film or episode itself. */
  playTrailer?: boolean;
  /**
   * The player was opened from a banner, not from the details page. On phones the details page opens when the player
   * closes.
   */
  fromHeroBanner?: boolean;
  episodeContext?: EpisodeContext;
}

/** Identifies a film, series or season for the services that sell it. */
export interface SoldTitle {
  contentId: string;
  contentType: string;
}

/** What the viewer wants to watch. Pages that sell something ask `findAccess` whether it still has to be paid for. */
export interface WantedTitle extends SoldTitle, PaidTitle {
  contentType: string;
  episode?: PaidContent & EpisodeNumbers & { contentId?: string };
}

export interface SubscriptionEntryParams extends Partial<SoldTitle> {
  addsSmartCard?: boolean;
  /** Where the viewer came from, which decides what packs are offered. `tvodSource` takes precedence over `source`. */
  source?: string;
  tvodSource?: string;
  /** What the viewer wanted to watch. Its page opens again after the purchase. */
  returnParams?: WantedTitle;
  /** If these are set, the page doesn't request the packs itself. */
  prefetchedPacks?: PackRecord[];
}

interface DetailsPageParams {
  contentId: string;
  contentType?: string;
  /** The season and episode to select. Search results identify them by number, other pages by id. */
  seasonId?: string;
  episodeId?: string;
  seasonNumber?: number;
  episodeNumber?: number;
  /** Seconds watched. */
  watchDuration?: number;
  /** Starts playback once the page has loaded: the viewer pressed play before they had to sign in or pay. */
  plays?: boolean;
}

/** The rail whose items the page shows. */
type ViewAllParams = Partial<RailData>;

/** Routes without an entry have no parameters. */
interface KnownParams {
  HomeScreen:
    | {
        /** The id of the menu entry whose tab opens. */
        screen?: string;
        /** For the radio tab. With `plays` the station starts at once. */
        params?: { stationId: string; plays?: boolean };
        /** Whether the settings are open in a drawer, which only tablets have. */
        hasDrawer?: boolean;
      }
    | undefined;
  DetailsPage: DetailsPageParams;
  SeriesEpisodes: { contentId: string; seasonId?: string };
  /** Open this page with `openPlayer`, which also starts to load the player's code. */
  FullScreenNewPlayer: FullScreenPlayerParams;
  IOSFullScreenNewPlayer: FullScreenPlayerParams;
  SignInComponent: {
    /** Where the viewer came from, for analytics. */
    fromScreen?: string;
  };
  SignInFromDetail: { fromScreen?: string };
  /** With `eventId` the page shows that programme, otherwise the channel `contentId`. */
  LiveDetails: { contentId?: string; eventId?: string; contentType?: string };
  /**
   * Opened from the page of a channel. The guide starts with this channel and with the day that was selected on its
   * page.
   */
  ProgramGuideFromLive: { selectedChannelId: string; day: number };
  /**
   * The page of a sport. `linkToPage` is the id of the page, `categoryId` that of the category that contains the sport.
   */
  sports: { categoryId?: string; linkToPage?: string; title?: string };
  moreItemsSection: ViewAllParams;
  /** With `genre` the page starts with the films and series of that genre. */
  SearchPage: { genre?: string };
  Browser: { redirectUrl: string };
  SideDoor: SideDoorLink;
  NewSubscription: SubscriptionEntryParams;
  /** `singlePackOnly` hides the button that leads back to the other packs. */
  SelectedPlan: {
    selectedPlan: PackRecord;
    returnParams?: WantedTitle;
    singlePackOnly?: boolean;
  };
  /** Shows one of the account's subscriptions or smart cards. */
  ManageProfile: { purchasedItem: SubscriptionRecord };
  MyProfiles: { fromNavHeader?: boolean };
  /**
   * Asks for a PIN. With `profileId`, the viewer then switches to that profile. Otherwise they change the PIN of the
   * current profile or, with `resetPin`, remove it.
   */
  PinValidation: { profileId?: string; resetPin?: boolean };
  /**
   * Sets the PIN of the current profile, or of `profileId`. Before opening this page, call `handOverPinProof` with the
   * proof that the viewer typed the old PIN or a one-time code.
   */
  SetPin: { isProfilePinExists: boolean; profileId?: string };
  AddEditProfile: { profileId?: string };
  AudioLanguage: { audioLanguage?: string };
  SubtitleLanguage: { subtitleLanguage?: string };
  VideoQuality: { videoQuality?: string };
  Genres: { genre?: string[] };
  LanguageSetting: { languages?: string[] };
  /**
   * Lists the devices of the signed-in account or, with `fromLimitReached`, of the account that can't sign in until the
   * viewer removes one of its devices.
   */
  ManageDevices: { fromLimitReached?: boolean } | undefined;
  /** Changes one field of the account. `field` is also the text key of its label. */
  UpdateAccount: {
    field: 'NAME' | 'EMAIL' | 'DOB' | 'MOBILE' | 'PASSWORD';
    /** The current value; never a password. */
    value?: string;
    /** False if the field has no value yet. The title of the page is then "Add" instead of "Update". */
    canBeUpdated: boolean;
  };
  /** `code` comes from the link that the television shows. */
  PairWithTv: { code?: string } | undefined;
  /**
   * Shows a text from the backend, for example the terms. Pass its `pageId` or its `customPageName`, one of `PAGETYPE`.
   * `pageType` is the heading while the text loads.
   */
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

export function useRouteParams<Name extends RouteName>() {
  return (useRoute().params ?? {}) as Partial<NonNullable<RouteParams[Name]>>;
}
