/** A value's place in a text: "Back {{seconds}} seconds". */
const PLACE = /\{\{(\w+)\}\}/;

/** Words with one value before or behind them: "{{title}} added to My List", "Welcome, {{name}}". */
const BESIDE_WORDS = /^(\{\{\w+\}\} )?[^{}]*[^{} ]( *\{\{\w+\}\}\W*)?$/;

/**
 * The pieces of a text, with the values in their places. The dictionary of a platform may hold just the words beside
 * a value ("Welcome, "): then the value stands where the English text has it.
 */
export function fillPlaces<Value>(text: string, english: string, values: Record<string, Value>) {
  const [, before = '', after = ''] = (!PLACE.test(text) && BESIDE_WORDS.exec(english)) || [];
  return `${before}${text.trim()}${after}`
    .split(PLACE)
    .map((piece, index) => (index % 2 ? (values[piece] ?? '') : piece));
}
