import { toggleFavourite } from '#/components';
import { linkedPage } from '#/navigation/links';
import { openAboveHome, ResetStack } from '#/navigation/navigationRef';
import { type RouteName, routeNames } from '#/navigation/routes';
import platformFlags from '#/platform/flags';
import { checkIfContentMarkedFavourite } from '#/services/favourites';
import { store } from '#/store';
import { setDeepLinkTriggered } from '#/store/auth';
import { setIntention } from '#/store/miscellaneous';
import { selectIsSignedIn } from '#/store/selectors';
import type { DeepLinkParams, Intention } from '#/store/types';
import { handleSubscriptionEntryFlow, returnToPayment } from './subscription';

/** Unlike `toggleFavourite`, never removes a film or series that is a favourite already. */
async function addFavourite(title: NonNullable<Intention['favourite']>) {
  const isListed = await checkIfContentMarkedFavourite(title.id).catch(() => false);
  if (!isListed) toggleFavourite(title);
}

/** Opens what the viewer wanted before they signed in or chose a profile, or else the home page. */
export function followIntention() {
  const { page, tab, favourite, plans } = store.getState().miscellaneous.intention ?? {};
  store.dispatch(setIntention(null));
  openAboveHome((page?.name ?? routeNames.HOME_SCREEN) as RouteName, page?.params, tab);
  if (favourite) addFavourite(favourite);
  // Both functions open a page above the focused one, so `openAboveHome` has to finish first.
  setTimeout(() => {
    if (plans) handleSubscriptionEntryFlow(plans.entry, { query: plans.query });
    else returnToPayment(page?.params).catch(() => {});
  });
}

/**
 * Opens the page that a link leads to, or the home page without a link. Guests see it at once, but have to sign in to
 * pair a television. Signed-in viewers choose a profile first, except on televisions, which have no profiles.
 */
export function followLink(link: DeepLinkParams | null) {
  store.dispatch(setDeepLinkTriggered(link !== null));
  const page = link ? linkedPage(link) : { name: routeNames.HOME_SCREEN, params: undefined };
  const isSignedIn = selectIsSignedIn(store.getState());
  const needsAccount = page.name === routeNames.PAIR_WITH_TV;
  if (platformFlags.isTV || (!isSignedIn && !needsAccount)) {
    openAboveHome(page.name, page.params);
    return;
  }
  store.dispatch(setIntention({ page }));
  if (isSignedIn) ResetStack(routeNames.MYPROFILES);
  else openAboveHome(routeNames.SIGN_IN_COMPONENT, { fromScreen: 'Deep Link' });
}
