import type { MenuItem } from '#/store/records';
import { flag, id, number, record, text, texts } from './reading';

export const toMenuItem = record<MenuItem>({
  id,
  tabName: text,
  // Televisions only get `tabName`, which is the same in every language.
  defaultTabName: (name, { tabName }) => text(name ?? tabName),
  linkToPage: text,
  placementType: texts,
  position: number,
  menuType: text,
  menuIcon: text,
  isSvgIcon: flag,
});
