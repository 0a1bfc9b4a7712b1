/*
 * Checks that `fillPlaces` keeps a translation's own order of values and falls back on the English
 * text for a value's position.
 */
import { fillPlaces } from './places';

// In the second case the text is trimmed and gets " {{title}}?" from the English text, which gives
// "Bado unatazama $&?".
test.each([
  ['in another order', '{{count}} za {{unit}}', '{{unit}} {{count}}', '2 za days'],
  [
    'in words of an older dictionary',
    'Bado unatazama ',
    'Are you watching {{title}}?',
    'Bado unatazama $&?',
  ],
  ['behind which these stand', 'imeongezwa', '{{title}} added to My List', '$& imeongezwa'],
  [
    'that a platform leaves out',
    'Thibitisha sasa',
    'Pay {{count}} {{unit}} on your phone.',
    'Thibitisha sasa',
  ],
  ['of another text', 'Malipo hayajulikani', 'We have not\nheard yet', 'Malipo hayajulikani'],
])('values %s', (_, text, english, written) => {
  const values = { count: 2, unit: 'days', title: '$&' };
  expect(fillPlaces<string | number>(text, english, values).join('')).toBe(written);
});
