/*
 * Checks links that `readLink` has to turn down: "%2E%2E" decodes to "..", and a code needs
 * exactly six characters.
 */
import { readLink } from './links';

test.each([
  ['the id in it would change the path of a request', 'details/movies/film/%2E%2E'],
  ["a television's code lacks a character", 'webTvPairing?code=75902'],
  ["a television's code has one character too many", 'webTvPairing?code=759024%20'],
])('a link is ignored when %s', (_why, link) => {
  expect(readLink(`https://mivo.example/${link}`)).toBeNull();
});
