/**
 * Returns the environment variables that a build of the app uses, as one text. If it changes, the app has to be built
 * again.
 */
exports.appSettings = () =>
  Object.entries(process.env)
    .filter(([name]) => name.startsWith('EXPO_PUBLIC_'))
    .map((setting) => setting.join('='))
    .sort()
    .join('\n');
