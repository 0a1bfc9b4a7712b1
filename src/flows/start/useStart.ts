import { useCallback, useContext, useEffect, useState } from 'react';
import { ThemeStore } from '#/components';
import { useNetworkState } from '#/platform/network';
import { useLatest } from '#/services/latest';
import { startApp } from './startApp';

export type StartState = 'loading' | 'ready' | 'failed';

/** Starts the app, and again each time the connection goes or comes back, or on `retry`. */
export function useStart() {
  const connected = useNetworkState();
  const latest = useLatest();
  const { dispatchThemeAction } = useContext(ThemeStore);
  const [state, setState] = useState<StartState>('loading');

  const retry = useCallback(async () => {
    setState('loading');
    const applyTheme = (payload: object) =>
      dispatchThemeAction({ type: 'SET_THEME_DATA', payload });
    setState(
      await latest(
        startApp(applyTheme).then(
          () => 'ready' as const,
          () => 'failed' as const,
        ),
      ),
    );
  }, [latest, dispatchThemeAction]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: a change of the connection is the reason to try again
  useEffect(() => {
    retry();
  }, [connected, retry]);

  return { state, retry };
}
