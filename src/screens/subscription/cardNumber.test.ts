/*
 * Checks how an edit changes the card number: typing, deleting, letters, pasting, and further
 * digits after the twelfth. Each row holds the former number, the field's new text and the
 * expected number.
 */
import { changeCardNumber } from './cardNumber';

const full = '123456789012';

test.each([
  ['', '1', '1'],
  ['12', '123', '123'],
  ['12', '1', '1'],
  ['12', '12x', '12'],
  ['', '12 3456-7890 12', full],
  ['9', '9123456789012', full],
  ['1234', '1234no number', '1234'],
  ['1234', '123498765', '98765'],
  [full, `${full}3`, full],
  [full, `${full}345`, full],
  [full, `${full}2222 3333 4444`, '222233334444'],
  ['', `${full}345`, full],
])('when the text changes from "%s" to "%s", the card number is %s', (former, text, number) => {
  expect(changeCardNumber(former, text)).toBe(number);
});
