/*
 * Checks the text helpers, the language lookup and the update notice. Most cases are tables with
 * one input and its expected result per row.
 */
import { getAppUpdateInfo } from './appUpdate';
import { getLanguageName, isSameLanguage } from './languages';
import {
  getEncrypedEmail,
  getMaskedMobileNumber,
  maskEmail,
  searchAndSplitString,
  trimText,
} from './text';

// The search ignores case, but the pieces keep the case of the text.
test.each([
  ['Harbour Lights', 'LIGHT', ['Harbour ', 'Light', 's']],
  ['Harbour Lights', 'harbour', ['Harbour', ' Lights']],
  ['Harbour Lights', 'night', ['Harbour Lights']],
  ['Harbour Lights', '', ['Harbour Lights']],
])('the text "%s" is split at the search term %j', (text, part, pieces) => {
  expect(searchAndSplitString(text, part)).toEqual(pieces);
});

// The last 10 characters are "ut in here". The cut word "ut" goes, the space stays, and the dots
// come on top of the limit. Without a space nothing more is dropped.
test.each([
  ['as long as allowed', 20, 'as long as allowed'],
  ['a word is cut in here', 10, '... in here'],
  ['without-any-gap', 7, '...any-gap'],
])('the text %j is shortened to %i characters', (text, limit, shown) => {
  expect(trimText(text, limit)).toBe(shown);
});

test('masks e-mail addresses and phone numbers', () => {
  expect(getEncrypedEmail('viewer@example.com')).toBe('v******r@example.com');
  expect(maskEmail('viewer@mail.example.com')).toBe('viewer@************.com');
  expect(maskEmail('')).toBeUndefined();
  expect(getMaskedMobileNumber('712345678')).toBe('** **** 5678');
});

// "isl" isn't in the table, so its name comes from `Intl.DisplayNames`. "off" has the form of a
// code but no name, and "originalAudio" is too long to be looked up.
test.each([
  ['swa', 'Swahili'],
  ['SW', 'Swahili'],
  ['fre', 'French'],
  ['isl', 'Icelandic'],
  ['off', 'off'],
  ['originalAudio', 'originalAudio'],
  [undefined, ''],
])('the language code %s stands for %j', (code, name) => {
  expect(getLanguageName(code)).toBe(name);
});

test('the two-letter and the three-letter code of a language count as the same', () => {
  expect(isSameLanguage('en', 'ENG')).toBe(true);
  expect(isSameLanguage('en', 'swa')).toBe(false);
});

describe('the update notice', () => {
  const appUpgrade = {
    forceUpgradeVersion: '2.1',
    forceUpgradeTitle: { en: 'Update now', swa: 'Sasisha sasa' },
    recommendedUpgradeVersion: '2.10.0',
    recommendedTitle: { EN: 'New version' },
  };

  // Versions compare number by number: 2.9 is below 2.10, and 2.1.0 equals 2.1. A forced update
  // rules out a recommended one. Titles are found by language, so "sw" finds the key `swa`, and
  // "fr" finds none.
  test.each([
    ['2.0.9', 'eng', true, false, 'Update now'],
    ['2.0.9', 'sw', true, false, 'Sasisha sasa'],
    ['2.1.0', 'en', false, true, 'New version'],
    ['2.9', 'fr', false, true, undefined],
    ['2.10', 'en', false, false, 'New version'],
  ])('for version %s in %s', (version, language, isForceUpdate, isRecommendedUpdate, title) => {
    expect(getAppUpdateInfo(appUpgrade, version, language, 'android')).toMatchObject({
      isForceUpdate,
      isRecommendedUpdate,
      title,
      appUrl: expect.stringContaining('play.google.com'),
    });
  });

  test('is not shown if no update is configured', () => {
    expect(getAppUpdateInfo()).toMatchObject({ isForceUpdate: false, appUrl: '' });
  });
});
