import { useRef } from 'react';
import { StyleSheet } from 'react-native';
import { WebView } from 'react-native-webview';
import { useBack } from '../focus';
import { openLink } from '../system';
import type { HtmlPageProps, WebPageProps } from './types';

/** Addresses that a page may load. Others, such as `file:` and `tel:`, would open the device's files or other apps. */
const isOfTheWeb = /^(https?|about|data|blob):/;

/** For HTML from the backend, such as the terms of use. */
export function HtmlPage({ html, mayOpen }: HtmlPageProps) {
  return (
    <WebView
      source={{ html }}
      javaScriptEnabled={false}
      allowFileAccess={false}
      // The system would open addresses that are not in this list without asking `mayOpen`.
      originWhitelist={['*']}
      // Android only calls this for the page itself, not for frames in it, and leaves out `isTopFrame`.
      onShouldStartLoadWithRequest={({ url, isTopFrame = true }) =>
        isTopFrame ? mayOpen(url) : isOfTheWeb.test(url)
      }
      setSupportMultipleWindows={false}
      style={styles.page}
    />
  );
}

/**
 * Returns whether the web view loads `url`. Links to other apps, such as a banking app, open that app, but not if they
 * come from a frame in the page, such as an advertisement.
 */
function stayOrLeave({ url, isTopFrame = true }: { url: string; isTopFrame?: boolean }) {
  const stays = isOfTheWeb.test(url);
  if (!stays && isTopFrame) openLink(url);
  return stays;
}

/** Android's back key first goes back within the history of this web view. */
export function WebPage({ address, onLoad }: WebPageProps) {
  const view = useRef<WebView>(null);
  const canGoBack = useRef(false);
  useBack(() => {
    if (canGoBack.current) view.current?.goBack();
    return canGoBack.current;
  });
  return (
    <WebView
      ref={view}
      onNavigationStateChange={(state) => {
        canGoBack.current = state.canGoBack;
      }}
      source={{ uri: address }}
      originWhitelist={['*']}
      onShouldStartLoadWithRequest={stayOrLeave}
      // Otherwise Android opens links with `target="_blank"` in a window that nobody sees.
      setSupportMultipleWindows={false}
      onLoadEnd={({ nativeEvent: { title, url } }) => onLoad({ title, address: url })}
      style={styles.page}
    />
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: 'transparent' } });
