/*
 * Checks where `fillPlaceholders` puts values when a translation orders its placeholders
 * differently from the English text or lacks them.
 */
import { fillPlaceholders } from './placeholders';

test.each([
  ['in another order', '{{count}} za {{unit}}', '{{unit}} {{count}}', '2 za days'],
  [
    'added at the end, without a placeholder',
    'Bado unatazama ',
    'Are you watching {{title}}?',
    'Bado unatazama $&?',
  ],
  ['added at the start', 'imeongezwa', '{{title}} added to My List', '$& imeongezwa'],
  [
    'left out if the translation lacks several placeholders',
    'Thibitisha sasa',
    'Pay {{count}} {{unit}} on your phone.',
    'Thibitisha sasa',
  ],
  [
    'ignored if the English text has no placeholders',
    'Malipo hayajulikani',
    'We have not\nheard yet',
    'Malipo hayajulikani',
  ],
])('the values in a translated text are %s', (_, text, english, written) => {
  // "$&" stands for the whole match in a replacement string of `String.replace`. The title has to
  // come out literally, so inserting values that way would fail these cases.
  const values = { count: 2, unit: 'days', title: '$&' };
  expect(fillPlaceholders<string | number>(text, english, values).join('')).toBe(written);
});
