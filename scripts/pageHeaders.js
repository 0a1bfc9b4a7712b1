const { createHash } = require('node:crypto');

/** Scripts may only come from the app's own site. Pictures, videos, styles, requests and frames may use any site. */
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
  // Otherwise another site could show the app in a frame and cover its buttons with others (clickjacking).
  'frame-ancestors': "'self'",
};

const hashOf = (script) => `'sha256-${createHash('sha256').update(script).digest('base64')}'`;

/**
 * Returns the headers that forbid foreign scripts, and access to the app's window by other sites. Inline scripts of the
 * page are allowed by their hashes.
 */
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
    // Otherwise a site that has opened the app in a window could later replace it with a fake sign-in page.
    'Cross-Origin-Opener-Policy': 'same-origin-allow-popups',
  };
};
