import { memo } from 'react';
import { useWindowDimensions, View } from 'react-native';
import type { PageRails } from '#/components';
import type { RailRecord } from '#/services/records/rail';
import { RailSkeleton } from './RailSkeleton';
import { railViewOf } from './railViews';

type RailRowProps = {
  rail: RailRecord;
  page: PageRails;
  /** A rail above may still turn out empty and go: until that is known the cards would move. */
  waits: boolean;
};

/** One rail of a page. Its items are asked for when it comes near. */
export const RailRow = memo(function RailRow({ rail, page, waits }: RailRowProps) {
  const content = page.contentOf(rail);
  const { items, seeAllFlag, settled } = content.pager.useValue();
  const view = railViewOf(rail, useWindowDimensions().height);
  if (!view) return null;
  const { View: Rail, height } = view;
  return (
    <View style={{ height }}>
      {settled && !waits ? (
        <Rail rail={rail} items={items} seeAllFlag={seeAllFlag} content={content} height={height} />
      ) : (
        <RailSkeleton rail={rail} />
      )}
    </View>
  );
});
