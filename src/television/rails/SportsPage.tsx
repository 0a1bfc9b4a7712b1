import { useMemo } from 'react';
import { useRouteParams } from '#/navigation/params';
import { Page } from '../parts/Page';
import { RailPage } from './RailPage';

/** The page of one sport. */
export function SportsPage() {
  const { categoryId = '', linkToPage = '' } = useRouteParams<'sports'>();
  const opener = useMemo(
    () => ({ fromScreen: 'Sports Screen', categoryId, liveForGuests: true }),
    [categoryId],
  );
  return (
    <Page>
      <RailPage linkToPage={linkToPage} categoryId={categoryId} opener={opener} />
    </Page>
  );
}
