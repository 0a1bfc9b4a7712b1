/*
 * A sport's page needs the id of its category, and here that id travels from `createPageRails`,
 * which puts it on the rail, through the parameters of `openSeeAll` to `openContent`. The last
 * call gets no opener, so the pressed card itself has to carry the category.
 */
import { type CardRail, railParser } from '#/components';
import { openPage } from '#/navigation/navigationRef';
import { openContent } from '../openContent';
import { openSeeAll } from './openSeeAll';
import { createPageRails } from './pageRails';

jest.mock('#/navigation/navigationRef', () => ({ openPage: jest.fn() }));

// Both rows end in `sports`: a tab is its own category, while for `boxing` the second argument
// wins.
test.each([
  ['a tab', 'sports', undefined],
  ['another sport', 'boxing', 'sports'],
])(
  'a sport that was found with "View All" on the page of %s opens with its category',
  async (_, pageId, categoryId) => {
    const body = { status: true, data: { results: [{ id: 'new', railType: 'RAIL' }] } };
    jest.spyOn(globalThis, 'fetch').mockResolvedValue(new Response(JSON.stringify(body)));
    const { rails } = createPageRails(pageId, categoryId);
    await rails.refresh();
    openSeeAll(rails.get().items[0] ?? fail('no rail'), []);
    const [, rail = {}] = jest.mocked(openPage).mock.lastCall ?? [];
    const sport = { id: 'football', contentType: 'PAGE_CATEGORY' };
    openContent(railParser(rail as CardRail, sport).callbackData);
    expect(openPage).toHaveBeenLastCalledWith(
      'sports',
      expect.objectContaining({ categoryId: 'sports', linkToPage: 'football' }),
    );
  },
);
