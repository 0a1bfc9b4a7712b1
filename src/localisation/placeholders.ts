/** For example "Back {{seconds}} seconds". */
const PLACEHOLDER = /\{\{(\w+)\}\}/;

/** Matches texts whose placeholders are at the start or end, such as "Welcome, {{name}}". */
const BESIDE_WORDS = /^(\{\{\w+\}\} )?[^{}]*[^{} ]( *\{\{\w+\}\}\W*)?$/;

/**
 * Splits a text at its placeholders and inserts the values. If the backend's text lacks the placeholder ("Karibu, "),
 * the value is added before or after the text, as in English.
 */
export function fillPlaceholders<Value>(
  text: string,
  english: string,
  values: Record<string, Value>,
) {
  const [, before = '', after = ''] = (!PLACEHOLDER.test(text) && BESIDE_WORDS.exec(english)) || [];
  return `${before}${text.trim()}${after}`
    .split(PLACEHOLDER)
    .map((piece, index) => (index % 2 ? (values[piece] ?? '') : piece));
}
