/*
 * Renders a component for a test inside the store, the safe area and the theme. The store is the
 * app's own instance, so whatever a test dispatches stays there for the tests after it.
 */
import { render } from '@testing-library/react-native';
import type { ReactElement, ReactNode } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { store } from '#/store';
import { ThemeProvider } from './theme/ThemeProvider';

/**
 * Without metrics, `SafeAreaProvider` waits for a native measurement before it draws its children.
 */
const initialMetrics = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
};

function Providers({ children }: { children: ReactNode }) {
  return (
    <Provider store={store}>
      <SafeAreaProvider initialMetrics={initialMetrics}>
        <ThemeProvider>{children}</ThemeProvider>
      </SafeAreaProvider>
    </Provider>
  );
}

/** For tests: renders a component inside the providers that it has in the app. */
export const renderInApp = (element: ReactElement) => render(element, { wrapper: Providers });
