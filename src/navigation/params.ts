import { useNavigation, useRoute } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import type { RailData } from '#/services/records/rail';
import type { ContentMeta, EpisodeNumbers } from '#/services/records/title';
import type { PackRecord, SideDoorLink, SubscriptionRecord } from '#/store/records';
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
  /** Plays the trailer, then the title itself. */
  playTrailer?: boolean;
  /**
   * The player was opened from a banner, not from the title's page. On phones that page then opens when the player
   * closes.
   */
  fromHeroBanner?: boolean;
  /** Only for episodes. */
  episodeContext?: EpisodeContext;
}

/** Identifies a title for the services that sell it. */
export interface SoldTitle {
  contentId: string;
  contentType: string;
}

/** A title or channel that the viewer wants to watch. For a series it includes the episode. */
export interface WantedTitle extends SoldTitle {
  seasonId?: string;
  episodeId?: string;
}

/** From where and why the page with the packs is opened. */
export interface SubscriptionEntryParams extends Partial<SoldTitle> {
  /** The viewer wants to add a smart card. */
  name?: boolean;
  /**
   * Where the viewer comes from, as the service needs it when it is asked for packs. `tvodSource` is for rentals and
   * takes precedence.
   */
  source?: string;
  tvodSource?: string;
  /** The title to return to after the purchase. */
  returnParams?: WantedTitle;
  /** The packs on offer, if they are known already. The page then doesn't request them again. */
  prefetchedPacks?: PackRecord[];
}

interface DetailsPageParams {
  contentId: string;
  contentType?: string;
  /** The season and episode to select, by id or, from search results, by number. */
  seasonId?: string;
  episodeId?: string;
  seasonNumber?: number;
  episodeNumber?: number;
  /** Seconds watched. */
  watchDuration?: number;
  /** Starts playback once the title has loaded, because the viewer pressed play before signing in. */
  plays?: boolean;
}

/** The rail whose items are shown. `openSeeAll` passes its first items on separately. */
type ViewAllParams = Partial<RailData>;

/** The parameters of each route. Routes without an entry have none. */
interface KnownParams {
  HomeScreen:
    | {
        /**
         * The id of the menu entry whose tab opens. `params` are for the radio tab: the station, and whether it
         * `plays` at once.
         */
        screen?: string;
        params?: { stationId: string; plays?: boolean };
        /** Whether the settings are open in a drawer, which only tablets have. */
        hasDrawer?: boolean;
      }
    | undefined;
  DetailsPage: DetailsPageParams;
  /** The episodes of a series, beginning with the given season. */
  SeriesEpisodes: { contentId: string; seasonId?: string };
  /** The player for films, episodes and trailers. Open it with `openPlayer`. */
  FullScreenNewPlayer: FullScreenPlayerParams;
  IOSFullScreenNewPlayer: FullScreenPlayerParams;
  SignInComponent: {
    /** Where the viewer came from, for analytics. */
    fromScreen?: string;
  };
  /** The sign-in page, opened from the page of a title or channel. */
  SignInFromDetail: { fromScreen?: string };
  /** A channel or one of its programmes. `eventId` takes precedence. */
  LiveDetails: { contentId?: string; eventId?: string; contentType?: string };
  /**
   * The guide of all channels, opened from the page of a channel. It starts with this channel and with the day that
   * was selected there.
   */
  ProgramGuideFromLive: { selectedChannelId: string; day: number };
  /** The page of a sport. `linkToPage` is its id, `categoryId` the id of the category that contains it. */
  sports: { categoryId?: string; linkToPage?: string; title?: string };
  moreItemsSection: ViewAllParams;
  /** With `genre` the page opens with the titles of that genre. */
  SearchPage: { genre?: string };
  Browser: { redirectUrl: string };
  SideDoor: SideDoorLink;
  NewSubscription: SubscriptionEntryParams;
  /** With `singlePackOnly` the page offers no way to choose another pack, because there is none. */
  SelectedPlan: {
    selectedPlan: PackRecord;
    returnParams?: WantedTitle;
    singlePackOnly?: boolean;
  };
  /** One of the account's subscriptions or smart cards. */
  ManageProfile: { purchasedItem: SubscriptionRecord };
  MyProfiles: { fromNavHeader?: boolean };
  /**
   * Asks for the PIN of the profile that the viewer switches to. Without `profileId` it asks for the PIN of the
   * current profile, in order to remove (`resetPin`) or change it.
   */
  PinValidation: { profileId?: string; resetPin?: boolean };
  /** Sets the PIN of the current profile, or of `profileId`. The request needs a proof, see `handOverPinProof`. */
  SetPin: { isProfilePinExists: boolean; profileId?: string };
  /** Edits a profile, or adds one if there is no `profileId`. */
  AddEditProfile: { profileId?: string };
  AudioLanguage: { audioLanguage?: string };
  SubtitleLanguage: { subtitleLanguage?: string };
  VideoQuality: { videoQuality?: string };
  Genres: { genre?: string[] };
  LanguageSetting: { languages?: string[] };
  /**
   * Lists the devices of the signed-in account. With `fromLimitReached` it lists those of `heldSignIn`, a sign-in
   * that waits until the viewer removes a device.
   */
  ManageDevices: { fromLimitReached?: boolean } | undefined;
  /** Changes one field of the account. `field` is also the text key of its label. */
  UpdateAccount: {
    field: 'NAME' | 'EMAIL' | 'DOB' | 'MOBILE' | 'PASSWORD';
    /** The current value; never a password. */
    value?: string;
    /** False if the field has no value yet. */
    canBeUpdated: boolean;
  };
  /** `code` comes from the link that the television shows. */
  PairWithTv: { code?: string } | undefined;
  /** Needs `customPageName`, one of `PAGETYPE`, or `pageId`. `pageType` is the title while the page loads. */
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

/** Returns the parameters of the current page, or an empty record if it was opened without any. */
export function useRouteParams<Name extends RouteName>() {
  return (useRoute().params ?? {}) as Partial<NonNullable<RouteParams[Name]>>;
}
