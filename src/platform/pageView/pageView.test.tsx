/*
 * Both page components are rendered with a mocked web view that draws nothing and only hands its
 * load handler to `mockAsk`. Each test renders first and then calls that handler with a request.
 * The handler's result tells whether the page itself loads the address.
 */
import { render } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { HtmlPage, WebPage } from './index';

type Ask = (request: { url: string; isTopFrame?: boolean }) => boolean;

/** Asks whether the page may load an address, as the web view does. */
let mockAsk: Ask;
// Jest moves this call above the imports, so the factory may only use an outer variable whose name
// starts with `mock`.
jest.mock('react-native-webview', () => ({
  WebView(props: { onShouldStartLoadWithRequest: Ask }) {
    mockAsk = props.onShouldStartLoadWithRequest;
    return null;
  },
}));

test.each([
  ['a link on Android', { url: 'tel:+254700000000' }, 1],
  ['a link on an iPhone', { url: 'https://mivo.example/terms', isTopFrame: true }, 1],
  ['a video that is part of the page', { url: 'https://videos.example/1', isTopFrame: false }, 0],
])('`mayOpen` is asked about links, not about parts of the page: %s', (_what, request, asked) => {
  const mayOpen = jest.fn(() => false);
  render(<HtmlPage title="Help" html="" mayOpen={mayOpen} />);
  // With `asked` 1, `mayOpen` refuses and the result is false; with 0, the frame loads unasked.
  expect(mockAsk(request)).toBe(!asked);
  expect(mayOpen).toHaveBeenCalledTimes(asked);
});

test("a bank's page can open the bank's app, and frames in it can't open any app", () => {
  const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  render(<WebPage address="https://bank.example/pay" onLoad={() => {}} />);
  expect(mockAsk({ url: 'about:srcdoc' })).toBe(true);
  expect(mockAsk({ url: 'itms-apps://apps.example/1', isTopFrame: false })).toBe(false);
  // Has to precede the next request, which does open an app.
  expect(openURL).not.toHaveBeenCalled();
  expect(mockAsk({ url: 'bankapp://confirm/1' })).toBe(false);
  expect(openURL).toHaveBeenCalledWith('bankapp://confirm/1');
});
