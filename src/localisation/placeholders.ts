/** For example "Back {{seconds}} seconds". */
const PLACEHOLDER = /\{\{(\w+)\}\}/;

/**
 * Matches English texts with a placeholder only before or after all words, such as "Welcome, {{name}}". Only then is it
 * clear where the value belongs in a translation without the placeholder.
 */
const BESIDE_WORDS = /^(\{\{\w+\}\} )?[^{}]*[^{} ]( *\{\{\w+\}\}\W*)?$/;

/**
 * Splits a text at its placeholders and inserts the values. The backend's dictionary may have the same text without
 * the placeholder ("Welcome, "). The value is then added where the English text has it.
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
