const isForTelevisions = /^(1|true|yes)$/.test(process.env.EXPO_TV ?? '');

/** Apple TV has no web view. An app that links one crashes at the start. */
module.exports = {
  dependencies: isForTelevisions ? { 'react-native-webview': { platforms: { ios: null } } } : {},
};
