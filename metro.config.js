const { getDefaultConfig } = require('expo/metro-config');
const { appSettings } = require('./scripts/appSettings');

module.exports = {
  ...getDefaultConfig(__dirname),
  // The settings are written into the files that the cache keeps.
  cacheVersion: appSettings(),
};
