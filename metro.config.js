const { getDefaultConfig } = require('expo/metro-config');
const { appSettings } = require('./scripts/appSettings');

module.exports = {
  ...getDefaultConfig(__dirname),
  // The cached files contain these settings, so the cache has to change with them.
  cacheVersion: appSettings(),
};
