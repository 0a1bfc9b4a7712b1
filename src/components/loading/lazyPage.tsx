import { reloadAppAsync } from 'expo';
import {
  type ComponentProps,
  type ComponentType,
  type ReactElement,
  useCallback,
  useEffect,
  useRef,
  useState,
} from 'react';
import { Loader } from './Loader';
import { LoadFailure } from './LoadFailure';
import { PageStandIn } from './PageStandIn';

type Load = () => Promise<ComponentType>;
type LazyPageOptions = Pick<ComponentProps<typeof PageStandIn>, 'isBlack'> & {
  loader?: ReactElement;
};

const loadedPages = new Map<Load, ComponentType>();

/**
 * Replaces React's `lazy`, which would keep the loader on screen for at least 300 milliseconds, and would never
 * repeat a failed download.
 */
function LazyPage({
  load,
  isBlack,
  loader = <Loader overlay={false} />,
}: { load: Load } & LazyPageOptions) {
  const [Page, setPage] = useState(() => loadedPages.get(load));
  const [hasFailed, setFailed] = useState(false);
  const tries = useRef(0);

  const fetchPage = useCallback(() => {
    tries.current += 1;
    setFailed(false);
    load().then(
      (page) => {
        loadedPages.set(load, page);
        setPage(() => page);
      },
      () => setFailed(true),
    );
  }, [load]);

  useEffect(() => {
    if (!Page) fetchPage();
  }, [Page, fetchPage]);

  // The second retry reloads the app, because the server may have deleted the running version's files after a release.
  const retry = () => (tries.current > 1 ? reloadAppAsync() : fetchPage());

  if (Page) return <Page />;
  return (
    <PageStandIn isBlack={isBlack}>
      {hasFailed ? <LoadFailure isWholePage onRetry={retry} /> : loader}
    </PageStandIn>
  );
}

/**
 * Fetches the code of a page when the page is first opened. The bundler moves code that several lazy files share into
 * the app's first load, so similar pages should be in one file, as in `player/players`.
 */
export const lazyPage =
  (load: Load, options?: LazyPageOptions): ComponentType =>
  () => <LazyPage load={load} {...options} />;
