export const SMART_CARD_LENGTH = 12;

/** Returns the characters that an edit has inserted into a text, or an empty text if it only removed some. */
function insertedText(former: string, text: string) {
  const longest = Math.min(former.length, text.length);
  let start = 0;
  while (start < longest && former[start] === text[start]) start += 1;
  let end = 0;
  while (end < longest - start && former.at(-1 - end) === text.at(-1 - end)) end += 1;
  return text.slice(start, text.length - end);
}

/** Returns the card's number after an edit of its field. Pasted digits replace the whole number. */
export function changeCardNumber(former: string, text: string) {
  const inserted = insertedText(former, text);
  const digits = inserted.replace(/\D/g, '');
  if (!inserted) return text;
  // A complete number ignores further digits, unless four or more come at once: these are pasted.
  const isFull = former.length === SMART_CARD_LENGTH;
  if (!digits || (isFull && digits.length < 4)) return former;
  return inserted.length > 1 ? digits.slice(0, SMART_CARD_LENGTH) : text;
}
