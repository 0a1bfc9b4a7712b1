/*
 * Draws one rail for `Rails`, which mounts it only near the focus. It subscribes to the rail's
 * pager and replaces an empty box with a row of tiles once the items have settled and `waits` is
 * off. Focus on a tile is reported to the row first and then to the page.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { type PageRails, railParser } from '#/components';
import { ORIENTATIONS } from '#/constants/rails';
import type { Content } from '#/flows/openContent';
import type { RailRecord } from '#/services/pages';
import { Row, rowHeightOf } from '../parts/Row';
import { tileSizeOf } from '../parts/sizes';
import { Tile } from '../parts/Tile';

type RailRowProps = {
  rail: RailRecord;
  page: PageRails;
  waits: boolean;
  onFocus: () => void;
  open: (content: Content) => void;
};

/**
 * `Rails` also hands this to `useShownRails`, so a change here affects more than the empty box
 * below.
 */
export const heightOf = (rail: RailRecord) => rowHeightOf(tileSizeOf(rail).height);

export const RailRow = memo(function RailRow({ rail, page, waits, onFocus, open }: RailRowProps) {
  const content = page.contentOf(rail);
  const { items, settled } = content.pager.useValue();
  const size = tileSizeOf(rail);
  if (!settled || waits) return <View style={{ height: heightOf(rail) }} />;
  return (
    <Row
      title={rail.title}
      items={items}
      itemWidth={size.width}
      memory={content}
      renderItem={(item, tile) => {
        const { cardData, callbackData } = railParser(rail, item);
        return (
          <Tile
            size={size}
            label={cardData.title}
            picture={cardData.contentImageUri}
            isRound={rail.orientation === ORIENTATIONS.CIRCULAR}
            focusId={tile.focusId}
            onFocus={() => {
              // Both calls are needed: this one informs the row, the next one lets the page
              // scroll.
              tile.onFocus();
              onFocus();
            }}
            onPress={() => open(callbackData)}
          />
        );
      }}
    />
  );
});
