import platformFlags from '#/platform/flags';
import { ClassicStack } from './ClassicStack';
import { phonePages } from './phone';
import { televisionPages } from './television';

/**
 * The pages for phones and televisions are one bundle, because modules that two lazily loaded bundles share end up in
 * the first load of every device.
 */
export const ClassicPages = () => (
  <ClassicStack pages={platformFlags.isTV ? televisionPages : phonePages} />
);
