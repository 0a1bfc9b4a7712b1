import { type FilterGroup, unfilteredSearch } from '#/services/search';

/**
 * The chosen options by the name of their filter group, as the search request contains them. Groups without a choice
 * are missing.
 */
export type Filters = Record<string, string | string[]>;

/** The service requires a search text. This one is sent if the viewer has only chosen filters. */
export const ANY_TEXT = 'a';

export const searchRequestOf = (searchQuery: string, filters: Filters, pageNumber: number) => ({
  ...unfilteredSearch,
  ...filters,
  searchQuery,
  pageNumber,
});

/**
 * Returns the heading for a group of results: the label of the option that has the same name in the "contentType"
 * filter.
 */
export function titleOfGroup(name: string, groups: FilterGroup[] = []) {
  const kinds = groups.find((group) => group.name === 'contentType')?.filters;
  return kinds?.find((kind) => kind.name === name)?.label ?? name;
}

/**
 * Returns the name of an option in the filter group `name`. `title` is its name or its label, because links use either.
 */
export function optionCalled(title: string, name: string, groups: FilterGroup[] = []) {
  const options = groups.find((group) => group.name === name)?.filters;
  return options?.find((option) => [option.name, option.label].includes(title))?.name ?? title;
}

const optionsIn = (filters: Filters, group: string) => [filters[group] ?? []].flat();

export const isActiveFilter = (filters: Filters, group: FilterGroup, option: string) =>
  optionsIn(filters, group.name).includes(option);

/**
 * Also removes an option that was already chosen. Without `isMulti`, an option replaces the former one of its group.
 */
export function toggleFilter(
  filters: Filters,
  { name, isMulti }: FilterGroup,
  option: string,
): Filters {
  const { [name]: _, ...others } = filters;
  const chosen = optionsIn(filters, name);
  const rest = chosen.filter((one) => one !== option);
  const next = rest.length < chosen.length ? rest : [...(isMulti ? rest : []), option];
  const isList = isMulti || Array.isArray(unfilteredSearch[name as keyof typeof unfilteredSearch]);
  const value = isList ? next : next[0];
  return value?.length ? { ...others, [name]: value } : others;
}

const listed = (filters: Filters) =>
  Object.keys(filters)
    .flatMap((group) => optionsIn(filters, group).map((option) => `${group} ${option}`))
    .sort()
    .join('\n');

/** The order in which the options were chosen doesn't matter. */
export const areSameFilters = (one: Filters, other: Filters) => listed(one) === listed(other);
