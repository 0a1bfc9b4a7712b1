import type { MenuItem } from '#/store/records';
import { flag, id, number, record, text, texts } from './reading';

/** An entry of the tab bar or the side menu. */
export const toMenuItem = record<MenuItem>({
  id,
  tabName: text,
  // Televisions have only one name for it, in every language.
  defaultTabName: (name, { tabName }) => text(name ?? tabName),
  linkToPage: text,
  placementType: texts,
  position: number,
  menuType: text,
  menuIcon: text,
  isSvgIcon: flag,
});
