/** A value's place in a text: "Back {{seconds}} seconds". */
const PLACE = /\{\{(\w+)\}\}/;

/**
 * The pieces of a text, with the values in their places. The dictionary of a platform may hold just the words beside
 * a value ("Welcome, "): then the value stands where the English text has it.
 */
export function fillPlaces<Value>(text: string, english: string, values: Record<string, Value>) {
  const hasPlaces = PLACE.test(text);
  const pieces = (hasPlaces ? text : english).split(PLACE);
  if (pieces.length === 1) return [text];
  return pieces.map((piece, index) => {
    const isPlace = index % 2 === 1;
    if (isPlace) return values[piece] ?? '';
    return hasPlaces ? piece : piece.replace(/\S.*\S/, () => text.trim());
  });
}
