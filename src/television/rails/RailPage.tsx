import { useEffect, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { initializeConviva, releaseConviva } from '#/analytics';
import { normalizeHeight, ShimmerAnimator } from '#/components';
import { ORIENTATIONS, RAIL_TYPES_V3 } from '#/constants/rails';
import { type Opener, openContent } from '#/flows/openContent';
import type { PageRails } from '#/flows/rails/pageRails';
import { usePageRails } from '#/flows/rails/usePageRails';
import type { RailData } from '#/services/readers/rail';
import { useAppSelector } from '#/store';
import { selectSelectedLanguage } from '#/store/selectors';
import { pageLeft } from '../parts/sizes';
import { HighlightButtons } from './HighlightButtons';
import { RailList } from './RailList';
import { RailSkeleton } from './RailSkeleton';
import { type RailHost, RailHostProvider } from './railHost';
import { railLooks } from './railViews';
import { SpotlightView } from './SpotlightView';
import { createSpotlight, SpotlightProvider } from './spotlight';

type RailPageProps = {
  linkToPage: string;
  /** Only for the page of a sport: the category that contains the sport. */
  categoryId?: string;
  opener: Opener;
};

const PageSkeleton = () => (
  <View style={styles.skeleton}>
    <ShimmerAnimator>
      <RailSkeleton rail={{ orientation: ORIENTATIONS.PORTRAIT }} />
      <RailSkeleton rail={{ orientation: ORIENTATIONS.LANDSCAPE }} />
    </ShimmerAnimator>
  </View>
);

type WithHighlightsProps = {
  rail: RailData;
  /** More rails of highlights, used if `rail` has no items. */
  others: RailData[];
  page: PageRails;
  opener: Opener;
  onRetry: () => void;
};

/** The rails appear only after the highlights have loaded, because a rail that appeared first would take the focus. */
function WithHighlights({ rail, others: [next, ...others], ...rest }: WithHighlightsProps) {
  const { page, opener, onRetry } = rest;
  const { items, settled } = page.loadOnce(rail).pager.useValue();
  useEffect(() => {
    // `loadOnce` starts to fetch the items of a rail, here while the highlights are still loading.
    for (const one of page.rails.get().items.filter(railLooks.isDrawn)) page.loadOnce(one);
  }, [page]);
  if (!settled) return <PageSkeleton />;
  if (items.length === 0 && next) return <WithHighlights rail={next} others={others} {...rest} />;
  return (
    <>
      {items.length > 0 && (
        <HighlightButtons items={items} opener={opener} onFavouritesChange={page.refreshOwnRails} />
      )}
      <RailList page={page} isAlone={items.length === 0} onRetry={onRetry} />
    </>
  );
}

function Rails({ linkToPage, categoryId, opener }: RailPageProps) {
  const { page, refresh } = usePageRails(linkToPage, categoryId);
  const { settled, items } = page.rails.useValue();
  const [spotlight] = useState(createSpotlight);
  const [highlights, ...others] = items.filter(
    ({ railType }) => railType === RAIL_TYPES_V3.HERO_BANNER,
  );

  const host = useMemo<RailHost>(
    () => ({ linkToPage, opener, open: (content) => openContent(content, opener) }),
    [linkToPage, opener],
  );

  if (!settled) return <PageSkeleton />;
  return (
    <RailHostProvider value={host}>
      <SpotlightProvider value={spotlight}>
        <SpotlightView />
        {highlights ? (
          <WithHighlights
            rail={highlights}
            others={others}
            page={page}
            opener={opener}
            onRetry={refresh}
          />
        ) : (
          <RailList page={page} isAlone onRetry={refresh} />
        )}
      </SpotlightProvider>
    </RailHostProvider>
  );
}

/** Every language has its own rails, so a change of the language remounts the page. */
export function RailPage(props: RailPageProps) {
  const language = useAppSelector(selectSelectedLanguage);

  useEffect(() => {
    initializeConviva();
    return releaseConviva;
  }, []);

  return <Rails key={language} {...props} />;
}

const styles = StyleSheet.create({
  skeleton: { marginLeft: pageLeft, marginTop: normalizeHeight(505) },
});
