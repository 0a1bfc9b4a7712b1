import { VIEW_ALL_LIMIT } from '#/constants/rails';
import { apiConstants } from './endpoints';
import { ServiceFailure } from './failures';
import type { ItemPage, RailItem } from './pages';
import { accepted, sendGetRequest, sendPostRequest } from './requests';

export interface SearchFilter {
  /** "sortBy", "genres", "languages", "contentType" or "promotionType". */
  name: string;
  label: string;
  isMulti?: boolean;
  filters: { name: string; label: string }[];
}

export async function searchFilters() {
  const { data } = await accepted(
    sendGetRequest<{ filters?: SearchFilter[] }>(apiConstants.SEARCH_FILTER),
  );
  return data?.filters ?? [];
}

/** Titles that begin like the text. */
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
    sendPostRequest<RailItem[]>(
      apiConstants.AUTO_COMPLETE,
      { indexName: 'content_auto_complete' },
      { params: { limit, offset, searchTerm } },
    ),
  );
  return data ?? [];
}

export interface SearchRequest {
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

/** Leaves nothing out. */
export const openRequest = {
  sortBy: '',
  genres: [],
  languages: [],
  contentType: ['ALL'],
  promotionType: 'ALL',
  size: VIEW_ALL_LIMIT,
} satisfies Partial<SearchRequest>;

/** What was found by group name, the groups in the order of their tabs. */
export type SearchResults = Record<string, { count?: number; contents?: RailItem[] }>;

export async function searchByFilter(body: SearchRequest) {
  const answer = await sendPostRequest<SearchResults>(apiConstants.SEARCH_BY_FILTER, body);
  if (!answer.data) throw new ServiceFailure({ envelope: answer });
  return answer.data;
}

/** One group of what a text finds. The service numbers its pages, so all of them are of one size. */
export async function searchInGroup(
  group: string,
  searchQuery: string,
  offset: number,
): Promise<ItemPage> {
  const { [group]: found } = await searchByFilter({
    ...openRequest,
    contentType: [group],
    searchQuery,
    pageNumber: Math.floor(offset / openRequest.size) + 1,
  });
  return { items: found?.contents ?? [], total: found?.count ?? 0, seeAllFlag: false };
}
