import type { FooterEntry, FooterPage, TextsByLanguage } from '#/store/records';
import { record, text, textsByName } from './reading';

/** A link to one of the operator's pages, to a social network or to an app. */
export const toFooterEntry = record<FooterEntry>({
  footerTypes: text,
  data: record<FooterPage>({
    ID: text,
    PAGE_NAME: text,
    DESCRIPTION: text,
    URL: text,
    QR_CODE: text,
    ICON_SVG: text,
  }),
});

const fromEntities = (html: string) =>
  html
    .replace(/&lt;/g, '<')
    .replace(/&gt;/g, '>')
    .replace(/&quot;/g, '"')
    .replace(/&#0?39;/g, "'")
    .replace(/&amp;/g, '&');

const fromBase64 = (html: string) =>
  decodeURIComponent(
    Array.from(
      atob(html),
      (character) => `%${character.charCodeAt(0).toString(16).padStart(2, '0')}`,
    ).join(''),
  );

const hasTags = (html: string) => /<\w/.test(html);

/**
 * Some services send the HTML encoded, in one of several ways. This tries each decoder until the result contains tags.
 */
function decoded(html: string) {
  if (hasTags(html)) return html;
  for (const decode of [decodeURIComponent, fromEntities, fromBase64]) {
    try {
      const found = decode(html);
      if (hasTags(found)) return found;
    } catch {
      // The text isn't encoded in this way.
    }
  }
  return html;
}

/** A page that the operator has written, for example the terms of use. */
export interface StaticPage {
  name?: TextsByLanguage;
  html?: TextsByLanguage;
}

/** The HTML is in `content` if the page was requested by name, in `formattedContent` if by id. */
export const toStaticPage = record<StaticPage>({
  name: textsByName,
  html: (_, { content, formattedContent }) =>
    Object.fromEntries(
      Object.entries({ ...textsByName(content), ...textsByName(formattedContent) }).map(
        ([language, html]) => [language, decoded(html)],
      ),
    ),
});
