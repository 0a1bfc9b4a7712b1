import type { MenuItem } from '../src/store/records';

const tab = (position: number, page: string, english: string, swahili: string) => ({
  swahili,
  item: {
    id: `tab-${page}`,
    tabName: english,
    defaultTabName: english,
    linkToPage: page,
    placementType: ['TAB', 'HAMBURGER'],
    position,
    menuType: 'TAB',
    menuIcon: `artwork/tabs/${page}.svg`,
    isSvgIcon: false,
    active: true,
  } satisfies MenuItem,
});

/** Each tab's `linkToPage` is the page whose rails the catalogue lays out. */
const tabs = [
  tab(1, 'home', 'Home', 'Nyumbani'),
  tab(2, 'movies', 'Movies', 'Filamu'),
  tab(3, 'series', 'Series', 'Tamthilia'),
  tab(4, 'sports', 'Sports', 'Michezo'),
  // The app knows these two by their names, so they keep them in every language.
  tab(5, 'live', 'Live TV', 'Live TV'),
  tab(6, 'radio', 'Radio', 'Radio'),
  tab(7, 'favourites', 'Favourites', 'Nizipendazo'),
];

/** Phones have their list elsewhere, televisions no stations. */
const isMissing = ({ defaultTabName }: { defaultTabName: string }, isTelevision: boolean) =>
  defaultTabName === (isTelevision ? 'Radio' : 'Favourites');

export const menuFor = (languageCode: string, isTelevision: boolean): MenuItem[] =>
  tabs
    .filter(({ item }) => !isMissing(item, isTelevision))
    .map(({ item, swahili }) => ({
      ...item,
      tabName: languageCode === 'swa' ? swahili : item.tabName,
    }));
