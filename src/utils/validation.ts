/** Uses `\w+` between dots and hyphens, not `[\w.-]+`, which could take exponential time to reject a long text. */
const EMAIL = /^\w+(?:[.-]\w+)*@\w+(?:[.-]\w+)*(?:\.\w{2,3})+$/;
/**
 * Also matches an empty text, so `checkNumber` accepts a field that is not filled in.
 */
const DIGITS = /^\d*$/;

/**
 * The first pattern is not anchored and needs just two letters after a dot, so long endings such
 * as ".museum" pass.
 */
const hasAddress = (text: string) =>
  /[\w.%+-]@[A-Za-z0-9.-]+\.[A-Za-z]{2}/.test(text) && !/\s|\.\./.test(text);

const rules = {
  email: (text: string) => EMAIL.test(text) || /^\d{10}$/.test(text),
  email_only: hasAddress,
  empty_check: (text: string) => !text.trim(),
  checkNumber: (text: string) => DIGITS.test(text),
  mobileNumber_my: (text: string) => /^\d{11,12}$/.test(text),
  signupName: (text: string) => /^[A-Za-z0-9 ']{3,25}$/.test(text),
  signupPassword: (text: string) => text.length >= 8 && text.length <= 12,
  year: (text: string) => /^\d{4}$/.test(text) && text !== '0000',
};

/**
 * A missing text counts as empty, which only `empty_check` and `checkNumber` accept.
 */
export const validateData = (rule: keyof typeof rules, text = '') => rules[rule](text);

export function isValidHttpUrl(text = '') {
  if (!/^(?:ftp|http|https):\/\/[^ "]+$/.test(text)) return false;
  try {
    // The constructor throws on what the pattern lets through, such as a port above 65535.
    return !!new URL(text);
  } catch {
    return false;
  }
}
