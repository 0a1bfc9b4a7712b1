import platformFlags from '#/platform/flags';
import { ClassicStack } from './ClassicStack';
import { phonePages } from './phone';
import { televisionPages } from './television';

/** Those of phones and televisions come in one file: what two files had in common would be part of the first load. */
export const ClassicPages = () => (
  <ClassicStack pages={platformFlags.isTV ? televisionPages : phonePages} />
);
