import { useNavigation, useRoute } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import type { Id } from '#/store/records';
import type { RouteName } from './routes';

/** What pages are opened with. A page without a row here takes nothing. */
interface KnownParams {
  DetailsPage: { contentId: string; contentType?: string };
  SignInComponent: { fromScreen?: string; code?: string };
  LiveDetails: { contentId?: string; eventId?: string; contentType?: string };
  MyProfiles: { fromNavHeader?: boolean };
  /**
   * Asks for the PIN of the profile to switch to. Without `profileId` it is the current profile's, which is then
   * removed (`resetPin`) or changed.
   */
  PinValidation: { profileId?: Id; resetPin?: boolean };
  /** For the current profile unless `profileId` names another one. Needs a `pinProof`. */
  SetPin: { isProfilePinExists: boolean; profileId?: Id };
  /** Without `profileId` a profile is added. */
  AddEditProfile: { profileId?: Id };
}

export type RouteParams = {
  [Name in RouteName]: Name extends keyof KnownParams ? KnownParams[Name] : undefined;
};

export type AppNavigation = NativeStackNavigationProp<RouteParams>;

export const useAppNavigation = () => useNavigation<AppNavigation>();

/** The parameters of the page that asks; a page opened without any gets an empty record. */
export function useRouteParams<Name extends RouteName>() {
  return (useRoute().params ?? {}) as Partial<NonNullable<RouteParams[Name]>>;
}
