import type { IconName } from '#/components';
import type { PlainRoute } from '#/navigation/params';
import { routeNames } from '#/navigation/routes';

interface SettingsRow {
  icon: IconName;
  /** Key of the label. */
  name: string;
  route: PlainRoute;
  /** What a guest finds: the page itself, the way to sign in, or no row. */
  forGuests: 'page' | 'signIn' | 'nothing';
  /** The account's first profile decides about it for all. */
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
    forGuests: 'nothing',
    forOwner: true,
  },
  {
    icon: 'Receipt',
    name: 'transaction_History',
    route: routeNames.TRANSACTION_HISTORY,
    forGuests: 'nothing',
  },
  {
    icon: 'Settings',
    name: 'app_settings',
    route: routeNames.LanguageSettings,
    forGuests: 'page',
  },
  { icon: 'Television', name: 'tvPair', route: routeNames.PAIR_WITH_TV, forGuests: 'signIn' },
  { icon: 'Help', name: 'help', route: routeNames.CONTACT_US, forGuests: 'nothing' },
  {
    icon: 'Devices',
    name: 'manage_devices',
    route: routeNames.MANAGE_DEVICES,
    forGuests: 'signIn',
  },
];
