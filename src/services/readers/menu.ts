import type { MenuItem } from '#/store/types';
import { flag, id, number, record, text, texts } from './reading';

export const toMenuItem = record<MenuItem>({
  // The app needs ids to tell the tabs apart.
  id: (own, { linkToPage, tabName }) => id(own ?? linkToPage ?? tabName),
  tabName: text,
  // Televisions get no `defaultTabName`. The tabs that the app finds by name have the same `tabName` in every language.
  defaultTabName: (name, { tabName }) => text(name ?? tabName),
  linkToPage: text,
  placementType: texts,
  position: number,
  menuType: text,
  menuIcon: text,
  isSvgIcon: flag,
});
