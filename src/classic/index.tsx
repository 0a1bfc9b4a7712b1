import platformFlags from '#/platform/flags';
import { ClassicStack } from './ClassicStack';
import { phonePages } from './phone';
import { televisionPages } from './television';

/**
 * One bundle for phones and televisions: modules shared by two lazily loaded bundles would end up in every device's
 * first load.
 */
export const ClassicPages = () => (
  <ClassicStack pages={platformFlags.isTV ? televisionPages : phonePages} />
);
