/*
 * Draws a rail as a row of item tiles on a themed background. One tile size feeds the row, the
 * tiles and the background height, so they stay in step. The see-all handler exists only when
 * `seeAllFlag` is set and gets the same items as the row.
 */
import { openSeeAll } from '#/flows/rails/openSeeAll';
import { ItemTile } from '../parts/ItemTile';
import { Row, rowHeightOf } from '../parts/Row';
import { tileSizeOf } from '../parts/sizes';
import { type RailProps, useRailHost } from './railHost';
import { ThemeBackground } from './ThemeBackground';

export function CardList({ rail, items, seeAllFlag, content, onFocus }: RailProps) {
  const { open } = useRailHost();
  const size = tileSizeOf(rail);
  return (
    <ThemeBackground rail={rail} height={rowHeightOf(size.height)}>
      <Row
        title={rail.title}
        items={items}
        idOf={({ id }) => id}
        size={size}
        memory={content}
        onMore={seeAllFlag ? () => openSeeAll(rail, items) : undefined}
        onFocus={onFocus}
        renderItem={(item, tile) => (
          <ItemTile {...tile} rail={rail} item={item} size={size} onPress={open} />
        )}
      />
    </ThemeBackground>
  );
}
