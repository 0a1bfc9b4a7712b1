/*
 * Prepares the app and renders its root. The calls at module level run once, when the module is
 * first imported, and therefore before the first render: they restore the session, register what
 * happens when the account changes or the session is refused, and start analytics. `App` then
 * wraps the navigator in the providers and places the message and dialog hosts beside it. Code
 * anywhere can therefore open a dialog through `CommonModal.show`, as the handler for a refused
 * session does.
 */
import { reloadAppAsync } from 'expo';
import { useEffect } from 'react';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { startAnalytics } from '#/analytics';
import {
  AppUpgradeModal,
  BlurModal,
  CommonModal,
  ErrorBoundary,
  LoadFailure,
  lazyPage,
  NoInternet,
  ThemeProvider,
  ToastHost,
} from '#/components';
import { signInFor } from '#/flows/signInFor';
import { receiveLink } from '#/flows/start/receiveLink';
import { readLink } from '#/navigation/links';
import { ResetStack } from '#/navigation/navigationRef';
import { routeNames } from '#/navigation/routes';
import { sideDoors } from '#/navigation/sideDoors';
import { useNetworkState } from '#/platform/network';
import { sayPageLanguage } from '#/platform/pageLanguage';
import { startPushMessages } from '#/platform/pushMessages';
import { supportedMediaTypeStore } from '#/platform/supportedMediaTypes';
import { onSessionRefused } from '#/services/interceptors';
import { appLanguage } from '#/services/language';
import { onAccountChanged, restoreSession } from '#/services/session';
import { store } from '#/store';
import { MainNavigator } from './MainNavigator';
import { useLinksWhileRunning } from './useLinksWhileRunning';

restoreSession();
sayPageLanguage(appLanguage());
// Passes the function itself, so the reload happens on a change of account and not now.
onAccountChanged(reloadAppAsync);
// Crash reporting is the first service that this call starts, ahead of the two that receive
// events.
startAnalytics();
supportedMediaTypeStore.set();
// Only stores a lazy component. The import sits inside the callback, so the classic pages don't
// become part of the code needed at the start.
sideDoors.classic = lazyPage(async () => (await import('#/classic')).ClassicPages);
onSessionRefused(() => {
  // The reset comes first, so that the dialog appears above the home page and not above a page of
  // the session that has ended.
  ResetStack(routeNames.HOME_SCREEN);
  CommonModal.show({
    title: 'logged_out',
    description: 'sign_in_again',
    confirmButtonText: 'sign_in',
    onPressConfirm: () => {
      // The dialog is rendered beside the navigator, not on a page, so moving to another page
      // wouldn't close it. It has to be hidden explicitly before the sign-in begins.
      CommonModal.hide();
      signInFor({ page: { name: routeNames.HOME_SCREEN } }, 'Interceptor');
    },
    closeButtonText: 'close',
  });
});

/** Browsers have no initial metrics. Without any, the app would first render an empty page, and the logo would flicker. */
const firstMetrics = initialWindowMetrics ?? {
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
  frame: { x: 0, y: 0, width: 0, height: 0 },
};

/**
 * The nesting decides what survives a failure. If a page throws while rendering, `LoadFailure`
 * replaces everything inside `ErrorBoundary`, including the toasts and `CommonModal`, while
 * `NoInternet` and `BlurModal` lie outside and remain. The store's `Provider` is outermost, so
 * that all of them can read the store.
 */
export function App() {
  const connected = useNetworkState();
  useLinksWhileRunning();
  // The empty list of dependencies starts this once per mount, not after every render. A message
  // without a `url` still reaches `receiveLink`, as null.
  useEffect(() => startPushMessages(({ url }) => receiveLink(url ? readLink(url) : null)), []);

  return (
    <Provider store={store}>
      <SafeAreaProvider initialMetrics={firstMetrics}>
        <ThemeProvider>
          <ErrorBoundary renderFailure={() => <LoadFailure isWholePage onRetry={reloadAppAsync} />}>
            <MainNavigator />
            <ToastHost />
            <AppUpgradeModal />
            <CommonModal />
          </ErrorBoundary>
        </ThemeProvider>
        <NoInternet isVisible={connected} />
        <BlurModal />
      </SafeAreaProvider>
    </Provider>
  );
}
