import type { IconName } from '#/components';
import { routeNames } from '#/navigation/routes';

interface SettingsRow {
  icon: IconName;
  /** Key of the label. */
  name: string;
  route: 'AccountDetail' | 'LanguageSettings' | 'PairWithTv' | 'ContactUs' | 'ManageDevices';
  /** What a guest finds: the page itself, the way to sign in, or no row. */
  forGuests: 'page' | 'signIn' | 'nothing';
}

export const settingsRows: SettingsRow[] = [
  {
    icon: 'User',
    name: 'account_Details',
    route: routeNames.ACCOUNT_DETAIL,
    forGuests: 'signIn',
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
