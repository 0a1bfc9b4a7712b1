/** @jest-environment node */
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';

const { findBrowser } = require('./findBrowser');

test.each([
  ['PATH', 'chromium'],
  ['HOME', 'Applications/Google Chrome.app/Contents/MacOS/Google Chrome'],
  ['PROGRAMFILES', 'Google/Chrome/Application/chrome.exe'],
  ['LOCALAPPDATA', 'Chromium/Application/chrome.exe'],
])('finds a browser that is installed below %s', (variable, place) => {
  const folder = mkdtempSync(path.join(tmpdir(), 'browser-'));
  const file = path.join(folder, place);
  // The environment holds a single variable, so the search depends on this folder. Finding nothing
  // before the file exists shows that the later result comes from the file.
  expect(findBrowser({ [variable]: folder })).toBeUndefined();
  mkdirSync(path.dirname(file), { recursive: true });
  // An empty file is enough, because `findBrowser` only checks for existence.
  writeFileSync(file, '');
  expect(findBrowser({ [variable]: folder })).toBe(file);
  rmSync(folder, { recursive: true });
});
