import type { FooterEntry, FooterPage, TextsByLanguage } from '#/store/types';
import { onTelevisions, record, text, textsByName } from './reading';

/** A link to one of the operator's pages, to a social network or to an app. */
export const toFooterEntry = record<FooterEntry>({
  footerTypes: onTelevisions(text),
  data: record<FooterPage>({
    ID: text,
    PAGE_NAME: text,
    DESCRIPTION: onTelevisions(text),
    URL: text,
    QR_CODE: onTelevisions(text),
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
 * Some services send the HTML encoded, in one of several ways or in two of them on top of each other. This tries the
 * decoders until the result contains tags.
 */
function decoded(html: string, layers = 2): string | undefined {
  if (hasTags(html)) return html;
  if (layers === 0) return undefined;
  for (const decode of [decodeURIComponent, fromEntities, fromBase64]) {
    try {
      const found = decoded(decode(html), layers - 1);
      if (found) return found;
    } catch {
      // The text isn't encoded in this way.
    }
  }
  return undefined;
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
        ([language, html]) => [language, decoded(html) ?? html],
      ),
    ),
});
