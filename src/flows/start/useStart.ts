/*
 * Starts the app on mount and tells the caller whether that is loading, ready or failed. `retry`
 * does the work for the first start, for a new attempt by the caller and for a connection that
 * returns while the start is pending.
 */
import { useCallback, useContext, useEffect, useState } from 'react';
import { ThemeStore } from '#/components';
import { onConnectionBack } from '#/platform/network';
import { useLatest } from '#/services/fetching/latest';
import { startApp } from './startApp';

type StartState = 'loading' | 'ready' | 'failed';

export function useStart() {
  const latest = useLatest();
  const { dispatchThemeAction } = useContext(ThemeStore);
  const [state, setState] = useState<StartState>('loading');

  const retry = useCallback(async () => {
    setState('loading');
    const applyTheme = (payload: object) =>
      dispatchThemeAction({ type: 'SET_THEME_DATA', payload });
    // A rejected start becomes the state 'failed', so callers of `retry` needn't catch it.
    setState(
      await latest(
        startApp(applyTheme).then(
          () => 'ready' as const,
          () => 'failed' as const,
        ),
      ),
    );
  }, [latest, dispatchThemeAction]);

  useEffect(() => {
    retry();
  }, [retry]);

  // Requests that were pending when the connection broke may never be answered, so the start begins again.
  const isLoading = state === 'loading';
  useEffect(() => (isLoading ? onConnectionBack(retry) : undefined), [isLoading, retry]);

  return { state, retry };
}
