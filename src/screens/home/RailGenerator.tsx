/*
 * Draws one rail of a page in a box of fixed height, first as a skeleton and then with its items.
 * Both have the same box, so the swap doesn't move the rails below.
 */
import { memo } from 'react';
import { useWindowDimensions, View } from 'react-native';
import type { PageRails } from '#/flows/rails/pageRails';
import type { RailData } from '#/services/readers/rail';
import { RailSkeleton } from './RailSkeleton';
import { railViewOf } from './railViews';

type RailGeneratorProps = {
  rail: RailData;
  page: PageRails;
  /** Shows a placeholder until the rails above are loaded. Empty rails are removed, which would make this rail jump. */
  waits: boolean;
};

export const RailGenerator = memo(function RailGenerator({
  rail,
  page,
  waits,
}: RailGeneratorProps) {
  // Runs in each render, so asking again for the same rail must give the same pager.
  const content = page.loadOnce(rail);
  const { items, seeAllFlag, settled } = content.pager.useValue();
  const view = railViewOf(rail, useWindowDimensions().height);
  // A rail without a known view takes no space. The check comes after the hooks, whose order must
  // not change.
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
