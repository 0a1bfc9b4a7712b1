/*
 * Shows genres as a heading with a horizontal strip of portrait tiles below it. A press hands the
 * genre to the host's `open`, while the heading's button opens the full list through `openSeeAll`.
 */
import { Button, normalize, PlaceHolderImage } from '#/components';
import { openSeeAll } from '#/flows/rails/openSeeAll';
import platformFlags from '#/platform/flags';
import { RailHeadingRow } from './RailHeadingRow';
import { type RailProps, useRailHost } from './railHost';
import { Strip } from './Strip';

const tile = { width: normalize(90), height: normalize(155), borderRadius: normalize(8) };
export const GENRE_TILE_HEIGHT = tile.height;

/**
 * A guide for the heading's button, not a limit on the strip.
 */
const TILES_IN_WINDOW = platformFlags.isTab ? 5 : 3;

export function GenreRail({ rail, items, content }: RailProps) {
  const { open } = useRailHost();
  // The count decides here, not `seeAllFlag` from the props: on a phone, 3 genres get no button
  // and 4 do.
  const hasMore = items.length > TILES_IN_WINDOW;
  return (
    <>
      <RailHeadingRow
        title={rail.name}
        onMoreClick={hasMore ? () => openSeeAll({ ...rail, title: rail.name }, items) : undefined}
      />
      <Strip
        items={items}
        itemWidth={tile.width}
        content={content}
        renderItem={(item) => (
          <Button
            aria-label={item.title}
            // Genres without an id have no page.
            disabled={!item.id}
            onPress={() => open(item)}
            style={tile}
          >
            <PlaceHolderImage
              source={{ uri: item.coverImage }}
              resizeMode="cover"
              title={item.title}
              style={tile}
            />
          </Button>
        )}
      />
    </>
  );
}
