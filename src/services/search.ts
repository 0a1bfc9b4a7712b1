import { VIEW_ALL_LIMIT } from '#/constants/rails';
import platformFlags from '#/platform/flags';
import { apiConstants } from './endpoints';
import { ServiceFailure } from './failures';
import { itemPage, type RailItem, toRailItems } from './readers/railItem';
import { flag, id, list, number, record } from './readers/reading';
import { accepted, sendGetRequest, sendPostRequest } from './requests';

interface FilterOption {
  name: string;
  label: string;
}

export interface FilterGroup {
  /** "sortBy", "genres", "languages", "contentType" or "promotionType". */
  name: string;
  label: string;
  isMulti?: boolean;
  filters: FilterOption[];
}

const named = {
  name: id,
  label: (label: unknown, { name }: { name?: unknown }) => id(label ?? name),
};

const toFilterGroup = record<FilterGroup>({
  ...named,
  isMulti: flag,
  filters: (options) => list(record<FilterOption>(named))(options) ?? [],
});

export async function searchFilters() {
  const { data } = await accepted(
    sendGetRequest<{ filters?: unknown }>(apiConstants.SEARCH_FILTER),
  );
  return list(toFilterGroup)(data?.filters) ?? [];
}

export async function searchAutoComplete({
  searchTerm,
  limit,
  offset = 0,
}: {
  searchTerm: string;
  limit: number;
  offset?: number;
}) {
  const { data } = await accepted(
    sendPostRequest(
      apiConstants.AUTO_COMPLETE,
      { indexName: 'content_auto_complete' },
      { params: { limit, offset, searchTerm } },
    ),
  );
  return toRailItems(data);
}

/** Only for televisions. The items contain an id and pictures, but neither a title nor a content type. */
export async function searchByGenre(genres: string[]) {
  const { data } = await accepted(
    sendGetRequest(apiConstants.SEARCH_BY_GENRE, { params: { search: genres.join() } }),
  );
  return toRailItems(data);
}

export interface SearchFilterBody {
  searchQuery: string;
  /** The first page is 1. */
  pageNumber: number;
  size: number;
  sortBy: string;
  genres: string[];
  languages: string[];
  contentType: string[];
  promotionType: string | string[];
}

export const unfilteredSearch = {
  sortBy: '',
  genres: [],
  languages: [],
  contentType: ['ALL'],
  promotionType: 'ALL',
  size: VIEW_ALL_LIMIT,
} satisfies Partial<SearchFilterBody>;

/** Results by the name of their group, in the order in which pages show the groups. */
export type SearchResults = Record<string, { count: number; contents: RailItem[] }>;

const toGroup = record<SearchResults[string]>({
  count: (count) => number(count) ?? 0,
  contents: toRailItems,
});

export async function searchByFilter({
  pageNumber,
  ...body
}: SearchFilterBody): Promise<SearchResults> {
  const answer = await sendPostRequest<object | null>(apiConstants.SEARCH_BY_FILTER, {
    ...body,
    // For televisions, the service counts pages from 0.
    pageNumber: platformFlags.isTV ? pageNumber - 1 : pageNumber,
  });
  if (!answer.data) throw new ServiceFailure({ envelope: answer });
  return Object.fromEntries(
    Object.entries(answer.data).map(([name, group]) => [name, toGroup(group)]),
  );
}

/** The service expects a page number instead of an offset, so all pages must have the same size. */
export async function searchInGroup(group: string, searchQuery: string, offset: number) {
  const { [group]: found } = await searchByFilter({
    ...unfilteredSearch,
    contentType: [group],
    searchQuery,
    pageNumber: Math.floor(offset / unfilteredSearch.size) + 1,
  });
  return itemPage(found?.contents ?? [], found?.count);
}
