import type { ReactElement } from 'react';
import { ErrorBoundary } from './ErrorBoundary';
import { LoadFailure } from './LoadFailure';
import { PageStandIn } from './PageStandIn';

/** The navigators wrap each page in this. A page that throws while rendering shows a retry button instead. */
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
