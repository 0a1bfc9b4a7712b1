/*
 * Shows the rails of one sport under a header with its title, or a placeholder if the route names
 * no page.
 */
import { useMemo } from 'react';
import { GradientHeader, NoDataPlaceHolder } from '#/components';
import { useRouteParams } from '#/navigation/params';
import { RailPage } from './RailPage';

export function SportScreen() {
  const { categoryId = '', linkToPage, title } = useRouteParams<'sports'>();
  // Kept stable because `RailPage` rebuilds its host whenever the opener changes.
  const opener = useMemo(
    () => ({ fromScreen: 'Sports Screen', categoryId, liveForGuests: true }),
    [categoryId],
  );
  if (!linkToPage) return <NoDataPlaceHolder />;
  return (
    <>
      <GradientHeader title={title} />
      <RailPage linkToPage={linkToPage} categoryId={categoryId} opener={opener} />
    </>
  );
}
