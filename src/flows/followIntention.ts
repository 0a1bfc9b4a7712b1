import { toggleFavourite } from '#/components';
import { linkedPage } from '#/navigation/links';
import { openAboveHome, ResetStack } from '#/navigation/navigationRef';
import { type RouteName, routeNames } from '#/navigation/routes';
import platformFlags from '#/platform/flags';
import { checkIfContentMarkedFavourite } from '#/services/favourites';
import { store } from '#/store';
import { setIntention } from '#/store/miscellaneous';
import type { DeepLinkParams, Intention } from '#/store/records';
import { selectIsSignedIn } from '#/store/selectors';
import { handleSubscriptionEntryFlow, returnToPayment } from './subscription';

/** It may be on the list of the account already: then the heart stays as it is. */
async function addFavourite(title: NonNullable<Intention['favourite']>) {
  const isListed = await checkIfContentMarkedFavourite(title.id).catch(() => false);
  if (!isListed) toggleFavourite(title);
}

/** Goes on once a profile is chosen: to what the viewer wanted before, else home. */
export function followIntention() {
  const { page, tab, favourite, plans } = store.getState().miscellaneous.intention ?? {};
  store.dispatch(setIntention(null));
  openAboveHome((page?.name ?? routeNames.HOME_SCREEN) as RouteName, page?.params, tab);
  if (favourite) addFavourite(favourite);
  // Plans open above the page that is in front when they are asked for, and so does a payment under way.
  setTimeout(() => {
    if (plans) handleSubscriptionEntryFlow(plans.entry, { query: plans.query });
    else returnToPayment(page?.params).catch(() => {});
  });
}

/**
 * Guests see a linked page at once, but sign in to pair a television. Everybody else says first who is watching, except
 * on televisions, which know no profiles.
 */
export function followLink(link: DeepLinkParams) {
  const page = linkedPage(link);
  const isSignedIn = selectIsSignedIn(store.getState());
  if (platformFlags.isTV || (!isSignedIn && !('code' in link))) {
    openAboveHome(page.name, page.params);
    return;
  }
  store.dispatch(setIntention({ page }));
  if (isSignedIn) ResetStack(routeNames.MYPROFILES);
  else openAboveHome(routeNames.SIGN_IN_COMPONENT, { fromScreen: 'Deep Link' });
}
