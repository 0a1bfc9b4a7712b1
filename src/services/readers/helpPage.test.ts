/*
 * Sends one HTML text in six forms through `toStaticPage` and expects the same text back, under
 * the unchanged language key.
 */
import { toStaticPage } from './helpPage';

/**
 * The curly quotes take several bytes in UTF-8, so a Base64 decoder that took each byte for a
 * character would garble them.
 */
const html = '<h2>Vigezo & masharti</h2><p>Karibu “Mivo”</p>';

it.each([
  ['as it is', html],
  ['percent-encoded', encodeURIComponent(html)],
  ['escaped', html.replaceAll('&', '&amp;').replaceAll('<', '&lt;').replaceAll('>', '&gt;')],
  ['as Base64', Buffer.from(html).toString('base64')],
  ['percent-encoded and then as Base64', Buffer.from(encodeURIComponent(html)).toString('base64')],
  ['as Base64 and then percent-encoded', encodeURIComponent(Buffer.from(html).toString('base64'))],
])('reads a help page that is sent %s', (_, sent) => {
  expect(toStaticPage({ content: { swa: sent } })).toEqual({ name: {}, html: { swa: html } });
  expect(toStaticPage({ formattedContent: { sw: sent } }).html).toEqual({ sw: html });
});

it('leaves a page without any tags as it is', () => {
  // `decodeURIComponent` throws on this lone percent sign, which must not lose the text.
  expect(toStaticPage({ content: { eng: '100% fun & games' } }).html).toEqual({
    eng: '100% fun & games',
  });
});
