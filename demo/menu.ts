import { said } from './platform/languages';
import type { Call } from './routes';

const tab = (position: number, page: string, name: string) => ({ position, page, name });

/** `page` is the id of the page in `catalogue/pages.ts` that the tab opens. */
const tabs = [
  tab(1, 'home', 'Home'),
  tab(2, 'movies', 'Movies'),
  tab(3, 'series', 'Series'),
  tab(4, 'sports', 'Sports'),
  tab(5, 'live', 'Live TV'),
  tab(6, 'radio', 'Radio'),
  tab(7, 'favourites', 'Favourites'),
];

/** Never translated, because the app identifies these tabs by their names. */
const fixedNames = ['Live TV', 'Radio', 'Favourites'];

/** Phones open the favourites from another page, and televisions have no radio. */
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
