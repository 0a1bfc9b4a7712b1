import { said } from './platform/languages';
import type { Call } from './routes';

const tab = (position: number, page: string, name: string) => ({ position, page, name });

/** Each tab's `linkToPage` is the page whose rails the catalogue lays out. */
const tabs = [
  tab(1, 'home', 'Home'),
  tab(2, 'movies', 'Movies'),
  tab(3, 'series', 'Series'),
  tab(4, 'sports', 'Sports'),
  tab(5, 'live', 'Live TV'),
  tab(6, 'radio', 'Radio'),
  tab(7, 'favourites', 'Favourites'),
];

/** The app knows these by their names, so they keep them in every language. */
const fixedNames = ['Live TV', 'Radio', 'Favourites'];

/** Phones have their list elsewhere, televisions no stations. */
const isMissing = (name: string, isTelevision: boolean) =>
  name === (isTelevision ? 'Radio' : 'Favourites');

export const menuFor = (call: Call, isTelevision: boolean) =>
  tabs
    .filter(({ name }) => !isMissing(name, isTelevision))
    .map(({ position, page, name }) => ({
      id: 300 + position,
      tabName: fixedNames.includes(name) ? name : said(name, call),
      ...(!isTelevision && { defaultTabName: name }),
      linkToPage: page,
      placementType: ['TAB', 'HAMBURGER'],
      position,
      menuType: 'TAB',
      menuIcon: `artwork/tabs/${page}.svg`,
      isSvgIcon: false,
    }));
