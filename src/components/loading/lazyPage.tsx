import { reloadAppAsync } from 'expo';
import {
  type ComponentProps,
  type ComponentType,
  useCallback,
  useEffect,
  useRef,
  useState,
} from 'react';
import { Loader } from './Loader';
import { LoadFailure } from './LoadFailure';
import { PageStandIn } from './PageStandIn';

type Load = () => Promise<ComponentType>;
type LazyPageOptions = Pick<ComponentProps<typeof PageStandIn>, 'isBlack'>;

const loadedPages = new Map<Load, ComponentType>();

/**
 * React's own `lazy` would keep a page waiting for another 300 milliseconds, and take the app down
 * when there is no connection.
 */
function LazyPage({ load, isBlack }: { load: Load } & LazyPageOptions) {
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

  // A new release may have taken the place of this one's files: only a fresh start finds its own.
  const retry = () => (tries.current > 1 ? reloadAppAsync() : fetchPage());

  if (Page) return <Page />;
  return (
    <PageStandIn isBlack={isBlack}>
      {hasFailed ? <LoadFailure isWholePage onRetry={retry} /> : <Loader overlay={false} />}
    </PageStandIn>
  );
}

/**
 * A page whose code is fetched when it is first opened. What two such files have in common belongs to the first
 * load, so pages made of the same parts come in one: see `player/players`.
 */
export const lazyPage =
  (load: Load, options?: LazyPageOptions): ComponentType =>
  () => <LazyPage load={load} {...options} />;
