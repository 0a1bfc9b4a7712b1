import type { MenuItem } from '#/store/records';
import { flag, id, number, record, text, texts } from './reading';

export const toMenuItem = record<MenuItem>({
  id,
  tabName: text,
  // Televisions get only `tabName`. It is never translated, so it is also the default name.
  defaultTabName: (name, { tabName }) => text(name ?? tabName),
  linkToPage: text,
  placementType: texts,
  position: number,
  menuType: text,
  menuIcon: text,
  isSvgIcon: flag,
});
