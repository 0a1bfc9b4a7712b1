const { existsSync } = require('node:fs');
const { delimiter, join } = require('node:path');

/** The first one has no windows of its own: journeys take less than half the time in it. */
const names = [
  'chromium-headless-shell',
  'chromium',
  'chromium-browser',
  'google-chrome',
  'google-chrome-stable',
];

/** The system's Chromium: named in CHROMIUM, else found on the PATH. */
exports.findBrowser = () =>
  process.env.CHROMIUM ??
  (process.env.PATH ?? '')
    .split(delimiter)
    .flatMap((folder) => names.map((name) => join(folder, name)))
    .find(existsSync);
