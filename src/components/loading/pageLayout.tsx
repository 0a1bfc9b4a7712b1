import type { ReactElement } from 'react';
import { ErrorBoundary } from './ErrorBoundary';
import { LoadFailure } from './LoadFailure';
import { PageStandIn } from './PageStandIn';

/** What every navigator puts around each of its pages: one that can't be drawn offers another try. */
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
