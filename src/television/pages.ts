import type { ComponentType } from 'react';
import { playerRoute } from '#/navigation/openPlayer';
import { type RouteName, routeNames } from '#/navigation/routes';
import { SideDoor } from '#/navigation/sideDoors';
import type { MenuItem } from '#/store/types';
import { LiveChannels } from './channels/LiveChannels';
import { DetailsPage } from './details/DetailsPage';
import { Favourites } from './favourites/Favourites';
import type { MenuPageProps } from './parts/Page';
import { ChannelPage } from './player/ChannelPage';
import { VodPlayer } from './player/pages';
import { RailTab } from './rails/RailTab';
import { SportsScreen } from './rails/SportsScreen';
import { SearchPage } from './search/SearchPage';
import { ViewAll } from './seeAll/ViewAll';
import { DeviceLimit } from './settings/DeviceLimit';
import { SettingsTv } from './settings/SettingsTv';
import { MivoQRCode } from './start/MivoQRCode';

/** The route names are the same as on phones, so functions such as `openContent` work on phones and televisions. */
export const pages: Partial<Record<RouteName, ComponentType>> = {
  [routeNames.DETAILS_PAGE]: DetailsPage,
  [routeNames.LIVE_DETAILS]: ChannelPage,
  [playerRoute]: VodPlayer,
  [routeNames.SPORT_SCREEN]: SportsScreen,
  [routeNames.MORE_ITEMS_SECTION]: ViewAll,
  [routeNames.SIGN_IN_COMPONENT]: MivoQRCode,
  [routeNames.SIGN_IN_FROM_DETAIL]: MivoQRCode,
  [routeNames.MANAGE_DEVICES]: DeviceLimit,
  [routeNames.SIDE_DOOR]: SideDoor,
};

/**
 * The keys are `menuType`, `linkToPage` (the id of the tab's page) or `defaultTabName` in capitals. Use the name only for
 * tabs that the platform calls the same in every language.
 */
const menuPages: Record<string, ComponentType<MenuPageProps>> = {
  SEARCH: SearchPage,
  SETTINGS: SettingsTv,
  'LIVE TV': LiveChannels,
  FAVOURITES: Favourites,
};

export const menuPageOf = ({ menuType, linkToPage, defaultTabName }: MenuItem) =>
  [menuType, linkToPage, defaultTabName?.toUpperCase()]
    .map((key) => menuPages[key ?? ''])
    .find(Boolean) ?? RailTab;
