import { V3_CONTENT_TYPE } from '#/constants/content';
import { RAIL_TYPES_V3 } from '#/constants/rails';
import { type RailItem, toRailItems } from './railItem';
import { flag, id, inCapitals, number, onPhones, record, text, texts } from './reading';

export interface RailData {
  id: string;
  /**
   * The id of the page that contains the rail or, on the page of a sport, of the category that contains the sport. The
   * sports in the rail need it to fetch their own pages.
   */
  categoryId?: string;
  title?: string;
  defaultTitle?: string;
  /** The heading of genre rails and, on televisions, of rails with upcoming programmes. Other rails show `title`. */
  name?: string;
  /** One of `RAIL_TYPES_V3`. */
  railType?: string;
  /** "SYSTEM_GENERATED" for a rail of the recommendation engine. */
  railCategory?: string;
  /** Content types for the recommendation engine or the favourites service, separated by commas. */
  contentType?: string;
  contentSubType?: string[];
  isRecommended?: boolean;
  liveType?: string;
  /** One of `ORIENTATIONS`. */
  orientation?: string;
  /** One of `CARD_SIZE`. */
  cardSize?: string;
  seeAllLayout?: string;
  /** Only in a genre rail: its genres. They are sent with the page, not fetched separately. */
  contentEditorial?: RailItem[];
  /**
   * Background pictures of a themed rail: the small one for phones, the large one for tablets and televisions. A
   * promotional banner on televisions shows the large one as its picture.
   */
  smallScreenImageUrl?: string;
  largeScreenImageUrl?: string;
  autoScroll?: boolean;
  /** Seconds for which the carousel shows a slide. */
  scrollingTime?: number;
  redirectionType?: string;
}

/** Returns undefined for an empty list, because `pageRails` completes only fields that are missing. */
function filledTexts(value: unknown) {
  const found = texts(value);
  return found?.length ? found : undefined;
}

/** Services send genres without a content type. The name of a genre is also its id. */
export const toGenres = (sent: unknown) =>
  toRailItems(sent).map((item) => ({
    ...item,
    id: item.title ?? '',
    contentType: V3_CONTENT_TYPE.GENRE,
  }));

export const toRail = record<Omit<RailData, 'categoryId'>>({
  id,
  title: (title, { name }) => text(title ?? name),
  defaultTitle: onPhones(text),
  name: (name, { title }) => text(name ?? title),
  railType: text,
  railCategory: text,
  contentType: (kinds) => filledTexts(kinds)?.join(),
  contentSubType: filledTexts,
  isRecommended: flag,
  liveType: text,
  orientation: inCapitals,
  cardSize: inCapitals,
  seeAllLayout: onPhones(inCapitals),
  contentEditorial: (items, { railType }) =>
    railType === RAIL_TYPES_V3.GENRE ? toGenres(items) : undefined,
  smallScreenImageUrl: onPhones(text),
  largeScreenImageUrl: (uri, { largeThemeImage }) => text(uri ?? largeThemeImage),
  autoScroll: onPhones(flag),
  scrollingTime: onPhones(number),
  redirectionType: text,
});
