import type { ReactElement } from 'react';
import { ErrorBoundary } from './ErrorBoundary';
import { LoadFailure } from './LoadFailure';
import { PageStandIn } from './PageStandIn';

/**
 * The navigators wrap every page in this layout. If a page throws while rendering, the layout shows a retry button
 * instead.
 */
export const pageLayout = ({ children }: { children: ReactElement }) => (
  <ErrorBoundary
    renderFailure={(retry) => (
      <PageStandIn>
        <LoadFailure isWholePage onRetry={retry} />
      </PageStandIn>
    )}
  >
    {children}
  </ErrorBoundary>
);
