/*
 * Checks `toggle` with one row per rule: add, remove, keep the last item, and swap with "None",
 * whose case doesn't matter.
 */
import { toggle } from './selection';

test.each([
  ['is added to the selection', ['Drama'], 'Comedy', ['Drama', 'Comedy']],
  ['is removed if it was selected', ['Drama', 'Comedy'], 'Drama', ['Comedy']],
  ['stays selected if it is the only one', ['Drama'], 'Drama', ['Drama']],
  ['replaces "None"', ['none'], 'Drama', ['Drama']],
  ['replaces all others if it is "None"', ['Drama', 'Comedy'], 'None', ['None']],
])('a tapped item %s', (_, selection, item, next) => {
  expect(toggle(selection, item)).toEqual(next);
});
