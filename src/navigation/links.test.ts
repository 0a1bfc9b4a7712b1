import { readLink } from './links';

test.each([
  ['the id of a title would change the path of a service', 'details/movies/film/%2E%2E'],
  ["a television's code lacks a character", 'webTvPairing?code=75902'],
  ["a television's code has one more", 'webTvPairing?code=759024%20'],
])('a link leads nowhere when %s', (_why, link) => {
  expect(readLink(`https://mivo.example/${link}`)).toBeNull();
});
