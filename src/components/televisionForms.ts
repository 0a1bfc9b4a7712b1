import { sharedValue } from '#/utils/sharedValue';

type TelevisionKit = typeof import('./television');

/**
 * What televisions draw in a form of their own. It stays empty on phones and tablets, which never load those
 * files; a component that finds nothing here draws its usual form.
 */
export const televisionForms = sharedValue<Partial<TelevisionKit>>({});
