const { createHash } = require('node:crypto');

/** Pictures, films, services, banks' pages and the looks of help pages come from anywhere; scripts only with the app. */
const sources = {
  'default-src': "'self'",
  'script-src': "'self'",
  'style-src': "* 'unsafe-inline'",
  'img-src': '* data: blob:',
  'media-src': '* data: blob:',
  'connect-src': '*',
  'font-src': '* data:',
  'frame-src': '*',
  'worker-src': "'self' blob:",
  'object-src': "'none'",
  'base-uri': "'none'",
  // Another site could lay its own buttons over the app's.
  'frame-ancestors': "'self'",
};

const hashOf = (script) => `'sha256-${createHash('sha256').update(script).digest('base64')}'`;

/** The headers that keep foreign scripts out of the app's page, and its window from other sites. Its own script is known by its hash. */
exports.pageHeaders = (html) => {
  const ownScripts = [...html.matchAll(/<script>(.*?)<\/script>/gs)].map(([, text]) =>
    hashOf(text),
  );
  const rules = Object.entries({
    ...sources,
    'script-src': [sources['script-src'], ...ownScripts].join(' '),
  });
  return {
    'Content-Security-Policy': rules.map((rule) => rule.join(' ')).join('; '),
    // A site that opened the app in a window could later put its own sign-in there.
    'Cross-Origin-Opener-Policy': 'same-origin-allow-popups',
  };
};
