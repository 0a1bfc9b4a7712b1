/*
 * Checks how the genre rail treats a tile that has no page: it is still drawn, but pressing it
 * does nothing. The items go through the real reader `toGenres`, so the test covers the reader and
 * the rail together.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { renderInApp } from '#/components/renderInApp';
import { createPager } from '#/services/fetching/pager';
import { toGenres } from '#/services/readers/rail';
import { GenreRail } from './GenreRail';
import { type RailHost, RailHostProvider } from './railHost';

test('a genre without a title is a picture that cannot be pressed', () => {
  const open = jest.fn();
  const host: RailHost = { linkToPage: '', opener: {}, open, onOwnChange() {} };
  // The second genre has a cover image but no title.
  const items = toGenres([{ title: 'Drama' }, { content: { coverImage: 'kids.webp' } }]);
  renderInApp(
    <RailHostProvider value={host}>
      <GenreRail
        rail={{ id: 'genres' }}
        items={items}
        seeAllFlag={false}
        content={{ pager: createPager(async () => ({ items, total: 2 })), offset: 0 }}
        height={200}
      />
    </RailHostProvider>,
  );
  const tiles = screen.getAllByRole('button');
  expect(tiles).toHaveLength(2);
  for (const tile of tiles) fireEvent.press(tile);
  // Both tiles were pressed, yet `open` ran once, with the first genre.
  expect(open.mock.calls).toEqual([[items[0]]]);
});
