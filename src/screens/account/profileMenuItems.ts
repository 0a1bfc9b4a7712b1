/*
 * Describes the rows of the profile menu as plain data: icon, text key, target and who gets to see
 * them. `forGuests` and `forOwner` are separate conditions, and the subscription row sets both.
 */
import type { IconName } from '#/components';
import type { PlainRoute } from '#/navigation/params';
import { routeNames } from '#/navigation/routes';

interface SettingsRow {
  icon: IconName;
  /** Text key of the label. */
  name: string;
  route: PlainRoute;
  /**
   * Required, so a new row can't be added without deciding what guests get. Currently only the app
   * settings open for them; subscription, transactions and help are hidden.
   */
  forGuests: 'page' | 'signIn' | 'hidden';
  /** Only shown to the account's default profile, which manages the subscription for all profiles. */
  forOwner?: boolean;
}

export const profileMenuItems: SettingsRow[] = [
  {
    icon: 'User',
    name: 'account_Details',
    route: routeNames.ACCOUNT_DETAIL,
    forGuests: 'signIn',
  },
  {
    icon: 'Card',
    name: 'manage_subscription',
    route: routeNames.MANAGE_SUBSCRIPTION,
    forGuests: 'hidden',
    forOwner: true,
  },
  {
    icon: 'Receipt',
    name: 'transaction_History',
    route: routeNames.TRANSACTION_HISTORY,
    forGuests: 'hidden',
  },
  {
    icon: 'Settings',
    name: 'app_settings',
    route: routeNames.LanguageSettings,
    forGuests: 'page',
  },
  { icon: 'Television', name: 'tvPair', route: routeNames.PAIR_WITH_TV, forGuests: 'signIn' },
  { icon: 'Chat', name: 'help', route: routeNames.CONTACT_US, forGuests: 'hidden' },
  {
    icon: 'Devices',
    name: 'manage_devices',
    route: routeNames.MANAGE_DEVICES,
    forGuests: 'signIn',
  },
];
