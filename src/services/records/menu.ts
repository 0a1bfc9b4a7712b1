import type { MenuItem } from '#/store/records';
import { flag, id, number, record, text, texts } from './reading';

export const toMenuItem = record<MenuItem>({
  id,
  tabName: text,
  // Televisions get no `defaultTabName`, but their `tabName` is never translated.
  defaultTabName: (name, { tabName }) => text(name ?? tabName),
  linkToPage: text,
  placementType: texts,
  position: number,
  menuType: text,
  menuIcon: text,
  isSvgIcon: flag,
});
