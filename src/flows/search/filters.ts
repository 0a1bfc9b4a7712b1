import { type FilterGroup, openRequest } from '#/services/search';

/** The chosen options by the name of their group, as a search is asked for them. Other groups are left out. */
export type Filters = Record<string, string | string[]>;

/** Stands for any text: the filters alone decide. */
export const ANY_TEXT = 'a';

export const searchRequestOf = (searchQuery: string, filters: Filters, pageNumber: number) => ({
  ...openRequest,
  ...filters,
  searchQuery,
  pageNumber,
});

/** The filters call what was found by names for people. */
export function titleOfGroup(name: string, groups: FilterGroup[] = []) {
  const kinds = groups.find((group) => group.name === 'contentType')?.filters;
  return kinds?.find((kind) => kind.name === name)?.label ?? name;
}

/** The option that pages call so: elsewhere genres go by the names that people read. */
export function optionCalled(title: string, name: string, groups: FilterGroup[] = []) {
  const options = groups.find((group) => group.name === name)?.filters;
  return options?.find((option) => [option.name, option.label].includes(title))?.name ?? title;
}

const optionsIn = (filters: Filters, group: string) => [filters[group] ?? []].flat();

export const isActiveFilter = (filters: Filters, group: FilterGroup, option: string) =>
  optionsIn(filters, group.name).includes(option);

/** Chooses an option, or takes the choice back. Without `isMulti` a group holds one at most. */
export function toggleFilter(
  filters: Filters,
  { name, isMulti }: FilterGroup,
  option: string,
): Filters {
  const { [name]: _, ...others } = filters;
  const chosen = optionsIn(filters, name);
  const rest = chosen.filter((one) => one !== option);
  const next = rest.length < chosen.length ? rest : [...(isMulti ? rest : []), option];
  const isList = isMulti || Array.isArray(openRequest[name as keyof typeof openRequest]);
  const value = isList ? next : next[0];
  return value?.length ? { ...others, [name]: value } : others;
}

const listed = (filters: Filters) =>
  Object.keys(filters)
    .flatMap((group) => optionsIn(filters, group).map((option) => `${group} ${option}`))
    .sort()
    .join('\n');

/** In whatever order they were chosen. */
export const areSameFilters = (one: Filters, other: Filters) => listed(one) === listed(other);
