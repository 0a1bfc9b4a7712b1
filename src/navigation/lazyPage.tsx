import { type ComponentType, lazy, type ReactElement, Suspense } from 'react';
import { Loader } from '#/components';

/** A page whose code is fetched when it is first opened; its navigator needs `pageLayout`. */
export const lazyPage = (load: () => Promise<ComponentType>): ComponentType =>
  lazy(async () => ({ default: await load() }));

export const pageLayout = ({ children }: { children: ReactElement }) => (
  <Suspense fallback={<Loader overlay={false} />}>{children}</Suspense>
);
