/*
 * Runs Google's reCAPTCHA inside web views, because its script needs a web page. Both components
 * build an HTML page around the site key and load it with `site` as the base URL, so that the key
 * is used on the website it is registered for. The page answers through `postMessage`: the hidden
 * page sends the bare token, the challenge page sends JSON with an event name.
 */
import { ActivityIndicator, Modal, StyleSheet, View } from 'react-native';
import { WebView, type WebViewMessageEvent } from 'react-native-webview';
import type { CaptchaChallengeProps, HiddenCaptchaProps } from './types';

const script = 'https://www.google.com/recaptcha/api.js';

const hiddenPage = (siteKey: string) => `
<script src="${script}?render=${encodeURIComponent(siteKey)}"></script>
<script>
  grecaptcha.ready(() =>
    grecaptcha
      .execute(${JSON.stringify(siteKey)}, { action: 'login' })
      .then((token) => ReactNativeWebView.postMessage(token)));
</script>`;

/** Fetches one token when it is mounted. If that fails, `onToken` is never called. */
export function HiddenCaptcha({ siteKey, site, onToken }: HiddenCaptchaProps) {
  return (
    <View aria-hidden style={styles.hidden}>
      <WebView
        originWhitelist={['*']}
        source={{ html: hiddenPage(siteKey), baseUrl: site }}
        onMessage={({ nativeEvent }) => onToken(nativeEvent.data)}
      />
    </View>
  );
}

/**
 * `show` is defined before the async script, which calls it by name once it has loaded. An expired
 * solution only resets the widget, and the app isn't told.
 */
const challengePage = (siteKey: string) => `
<meta name="viewport" content="width=device-width, initial-scale=1">
<style>body { display: grid; place-items: center; min-height: 90vh; background: #101823 }</style>
<div id="challenge"></div>
<script>
  const tell = (event) => (token) => ReactNativeWebView.postMessage(JSON.stringify({ event, token }));
  const show = () =>
    grecaptcha.render('challenge', {
      sitekey: ${JSON.stringify(siteKey)},
      theme: 'dark',
      callback: tell('solved'),
      'expired-callback': () => grecaptcha.reset(),
      'error-callback': tell('failed'),
    });
</script>
<script src="${script}?onload=show&render=explicit" async></script>`;

export function CaptchaChallenge({
  siteKey,
  site,
  visible,
  onToken,
  onClose,
  onFail,
}: CaptchaChallengeProps) {
  const listen = ({ nativeEvent }: WebViewMessageEvent) => {
    // Relies on the page sending nothing but the JSON of `tell`. Its events are `solved` and
    // `failed`, so anything else counts as a failure.
    const { event, token } = JSON.parse(nativeEvent.data);
    if (event === 'solved') onToken(token);
    else onFail();
  };

  return (
    <Modal visible={visible} onRequestClose={onClose} animationType="fade">
      <View style={styles.header} />
      <WebView
        originWhitelist={['*']}
        source={{ html: challengePage(siteKey), baseUrl: site }}
        onMessage={listen}
        onError={onFail}
        // Blocks links that would replace the challenge with another page.
        onShouldStartLoadWithRequest={({ url, isTopFrame }) =>
          isTopFrame === false || url.startsWith(site)
        }
        startInLoadingState
        renderLoading={() => <ActivityIndicator size="large" style={styles.loading} />}
        style={styles.page}
      />
    </Modal>
  );
}

/**
 * Matches the body colour in `challengePage`, so the header, the loading screen and the page look
 * like one surface.
 */
const background = '#101823';

const styles = StyleSheet.create({
  hidden: { position: 'absolute', left: -1000, top: -1000, width: 1, height: 1, opacity: 0 },
  header: { height: 50, backgroundColor: background },
  page: { backgroundColor: background },
  loading: { ...StyleSheet.absoluteFill, backgroundColor: background },
});
