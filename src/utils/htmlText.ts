/**
 * Turns HTML into plain paragraphs. Unseen parts are removed first, then the rest is cut into tags
 * and text. Block tags start a new paragraph, while text and inline tags continue the last one.
 * Spaces are merged and empty paragraphs dropped at the end.
 */
export interface Paragraph {
  text: string;
  isHeading: boolean;
}

const entities: Record<string, string> = {
  amp: '&',
  lt: '<',
  gt: '>',
  quot: '"',
  apos: "'",
  nbsp: ' ',
  ndash: '–',
  mdash: '—',
  lsquo: '‘',
  rsquo: '’',
  ldquo: '“',
  rdquo: '”',
  hellip: '…',
  copy: '©',
};

const decode = (text: string) =>
  text.replace(/&(?:#(\d+)|#x([\da-f]+)|(\w+));/gi, (entity, decimal, hex, name) => {
    // For a named entity this is NaN and stays unused. `String.fromCodePoint` throws above
    // 0x10ffff, so such codes become an empty text.
    const code = decimal ? Number(decimal) : Number.parseInt(hex, 16);
    return name ? (entities[name] ?? entity) : code <= 0x10ffff ? String.fromCodePoint(code) : '';
  });

const unseen = /<!--.*?-->|<![^>]*>|<(head|style|script|title)\b.*?<\/\1\s*>/gis;
/**
 * The last alternative keeps a lone "<" as text, as in "1 < 2".
 */
const pieces = /<(\/?)([a-z][a-z\d]*)[^>]*>|[^<]+|</gi;
const withinLines = /^(a|abbr|b|code|em|font|i|mark|s|small|span|strong|sub|sup|u)$/i;
const headings = /^(h[1-6]|summary)$/i;

/** Extracts the headings and paragraphs of an HTML page, for televisions, which can't show HTML. */
export function paragraphsOf(html: string): Paragraph[] {
  // Receives text that comes before the first tag.
  const paragraphs: Paragraph[] = [{ text: '', isHeading: false }];
  for (const [piece, end, tag] of html.replace(unseen, '').matchAll(pieces)) {
    const current = paragraphs.at(-1);
    if (!tag && current) current.text += decode(piece);
    else if (tag && !withinLines.test(tag)) {
      const mark = /^li$/i.test(tag) && !end ? '• ' : '';
      paragraphs.push({ text: mark, isHeading: !end && headings.test(tag) });
    }
  }
  return paragraphs
    .map(({ text, ...rest }) => ({ ...rest, text: text.replace(/\s+/g, ' ').trim() }))
    .filter(({ text }) => text && text !== '•');
}
