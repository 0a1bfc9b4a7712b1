import { type FilterGroup, unfilteredSearch } from '#/services/search';

/** Maps the name of a filter group to its chosen options. Groups without a choice are missing. */
export type Filters = Record<string, string | string[]>;

/** The service requires a search text. This one is sent if the viewer has only chosen filters. */
export const ANY_TEXT = 'a';

export const searchRequestOf = (searchQuery: string, filters: Filters, pageNumber: number) => ({
  ...unfilteredSearch,
  ...filters,
  searchQuery,
  pageNumber,
});

/** Results are grouped by content type. The filter for content types contains the label of each group. */
export function titleOfGroup(name: string, groups: FilterGroup[] = []) {
  const kinds = groups.find((group) => group.name === 'contentType')?.filters;
  return kinds?.find((kind) => kind.name === name)?.label ?? name;
}

/** Links contain either the name or the label of a filter option. Returns the name, which search requests need. */
export function optionCalled(nameOrLabel: string, group: string, groups: FilterGroup[] = []) {
  const options = groups.find(({ name }) => name === group)?.filters;
  const option = options?.find(({ name, label }) => [name, label].includes(nameOrLabel));
  return option?.name ?? nameOrLabel;
}

const optionsIn = (filters: Filters, group: string) => [filters[group] ?? []].flat();

export const isActiveFilter = (filters: Filters, group: FilterGroup, option: string) =>
  optionsIn(filters, group.name).includes(option);

/** Adds an option, or removes it if it was chosen. Without `isMulti`, the new option replaces the former one. */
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
