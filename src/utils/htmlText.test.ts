/*
 * Checks the text and the kind of each paragraph taken from HTML, including unclosed list items,
 * stray "<" signs and unknown entities.
 */
import { paragraphsOf } from './htmlText';

/**
 * The "# " mark lets one list of texts check `isHeading` as well.
 */
const read = (html: string) =>
  paragraphsOf(html).map(({ text, isHeading }) => (isHeading ? `# ${text}` : text));

// Line breaks and `&nbsp;` merge with the spaces beside them, so just one space is left.
test.each([
  [
    'headings and paragraphs',
    '<!doctype html><html><head><title>Help</title><style>p{color:red}</style></head><body><h2>A\n  title</h2><p>Words <b>in</b> a <a href="/x">line</a>.</p></body></html>',
    ['# A title', 'Words in a line.'],
  ],
  [
    'questions and lists',
    '<details><summary>Why?</summary><p>For:</p><ul><li>one<li>two</ul></details>',
    ['# Why?', 'For:', '• one', '• two'],
  ],
  ['text without a page around it', 'Just<br>words', ['Just', 'words']],
  [
    'entities',
    'A &amp; B &lt; C &#8217;&#x27; &nbsp;&unknown; 1 < 2',
    ["A & B < C ’' &unknown; 1 < 2"],
  ],
  ['comments and scripts, which are left out', 'a<!-- <p>b</p> --><script>c()</script>', ['a']],
])('turns HTML into paragraphs: %s', (_, html, paragraphs) => {
  expect(read(html)).toEqual(paragraphs);
});
