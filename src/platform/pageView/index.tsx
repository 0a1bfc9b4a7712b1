import { StyleSheet } from 'react-native';
import { WebView } from 'react-native-webview';
import type { HtmlPageProps, WebPageProps } from './types';

/** What a page may embed. */
const isOfTheWeb = /^https?:/;

/** Shows a page of the platform. None of its scripts run, and it opens no file of the device. */
export function HtmlPage({ html, mayOpen }: HtmlPageProps) {
  return (
    <WebView
      source={{ html }}
      javaScriptEnabled={false}
      allowFileAccess={false}
      // Whatever a shorter list lacks goes to the system, unasked: here `mayOpen` decides it all.
      originWhitelist={['*']}
      onShouldStartLoadWithRequest={({ url, isTopFrame }) =>
        isTopFrame ? mayOpen(url) : isOfTheWeb.test(url)
      }
      setSupportMultipleWindows={false}
      style={styles.page}
    />
  );
}

/** Shows a page of the web as its owner made it. */
export function WebPage({ address, onLoad }: WebPageProps) {
  return (
    <WebView
      source={{ uri: address }}
      onLoadEnd={({ nativeEvent: { title, url } }) => onLoad({ title, address: url })}
      style={styles.page}
    />
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: 'transparent' } });
