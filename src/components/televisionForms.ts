import { sharedValue } from '#/utils/sharedValue';

type TelevisionKit = typeof import('./television');

/**
 * Television versions of some components. The record stays empty on phones and tablets, which never load the files in
 * `./television`. A component that finds no television version here renders its usual one.
 */
export const televisionForms = sharedValue<Partial<TelevisionKit>>({});
