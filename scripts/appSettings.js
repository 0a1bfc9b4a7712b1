/** What a build of the app takes from the environment, as one text. */
exports.appSettings = () =>
  Object.entries(process.env)
    .filter(([name]) => name.startsWith('EXPO_PUBLIC_'))
    .map((setting) => setting.join('='))
    .sort()
    .join('\n');
