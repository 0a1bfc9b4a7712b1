import type { GenreGroups } from '#/store/records';

const namesIn = (group: GenreGroups['primary'] = []) => group.flatMap(({ genre = [] }) => genre);

/** The names of the main and of all genres, each as a flat list. */
export const flattenGenres = ({ primary, secondary }: GenreGroups = {}) => ({
  primary: namesIn(primary),
  secondary: namesIn(secondary),
});
