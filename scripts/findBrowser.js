const { existsSync } = require('node:fs');
const { delimiter, join } = require('node:path');

/** The first one is the fastest: journeys take less than half the time in a browser without windows. */
const names = [
  'chromium-headless-shell',
  'chromium',
  'chromium-browser',
  'google-chrome',
  'google-chrome-stable',
];

/** Where browsers are installed on macOS and Windows, which don't add them to the PATH. */
const installedAt = ({ HOME = '', PROGRAMFILES, 'PROGRAMFILES(X86)': x86, LOCALAPPDATA }) => [
  ...['/Applications', join(HOME, 'Applications')].flatMap((folder) =>
    ['Google Chrome', 'Chromium'].map((name) => join(folder, `${name}.app/Contents/MacOS`, name)),
  ),
  ...[PROGRAMFILES, x86, LOCALAPPDATA].flatMap((folder) =>
    folder
      ? ['Google/Chrome', 'Chromium'].map((name) => join(folder, name, 'Application/chrome.exe'))
      : [],
  ),
];

/** Returns the path of Chromium or Chrome: from CHROMIUM, the PATH, or the usual folders. */
exports.findBrowser = (env = process.env) =>
  env.CHROMIUM ??
  [
    ...(env.PATH ?? '')
      .split(delimiter)
      .flatMap((folder) => names.map((name) => join(folder, name))),
    ...installedAt(env),
  ].find(existsSync);
