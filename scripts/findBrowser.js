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

/** Where macOS and Windows install browsers, which they don't put on the PATH. */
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

/** The system's Chromium or Chrome: named in CHROMIUM, else found on the PATH or where its installer puts it. */
exports.findBrowser = (env = process.env) =>
  env.CHROMIUM ??
  [
    ...(env.PATH ?? '')
      .split(delimiter)
      .flatMap((folder) => names.map((name) => join(folder, name))),
    ...installedAt(env),
  ].find(existsSync);
