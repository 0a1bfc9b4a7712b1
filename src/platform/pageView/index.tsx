import { useRef } from 'react';
import { StyleSheet } from 'react-native';
import { WebView } from 'react-native-webview';
import { useBack } from '../focus';
import { openLink } from '../system';
import type { HtmlPageProps, WebPageProps } from './types';

/** What pages of the web consist of; other addresses belong to files or other apps. */
const isOfTheWeb = /^(https?|about|data|blob):/;

/** Shows a page of the platform. None of its scripts run, and it opens no file of the device. */
export function HtmlPage({ html, mayOpen }: HtmlPageProps) {
  return (
    <WebView
      source={{ html }}
      javaScriptEnabled={false}
      allowFileAccess={false}
      // Whatever a shorter list lacks goes to the system, unasked: here `mayOpen` decides it all.
      originWhitelist={['*']}
      // Android only asks for the page itself, and doesn't say so.
      onShouldStartLoadWithRequest={({ url, isTopFrame = true }) =>
        isTopFrame ? mayOpen(url) : isOfTheWeb.test(url)
      }
      setSupportMultipleWindows={false}
      style={styles.page}
    />
  );
}

/** A bank's page may lead to the bank's app; an advertisement in a frame of it leads nowhere by itself. */
function stayOrLeave({ url, isTopFrame = true }: { url: string; isTopFrame?: boolean }) {
  const stays = isOfTheWeb.test(url);
  if (!stays && isTopFrame) openLink(url);
  return stays;
}

/** Shows a page of the web as its owner made it. Android's back key goes through its pages before it leaves. */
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
      // Android would open a new window where nobody sees it.
      setSupportMultipleWindows={false}
      onLoadEnd={({ nativeEvent: { title, url } }) => onLoad({ title, address: url })}
      style={styles.page}
    />
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: 'transparent' } });
