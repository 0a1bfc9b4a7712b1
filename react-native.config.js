const isForTelevisions = /^(1|true|yes)$/.test(process.env.EXPO_TV ?? '');

/** Apple's televisions have no web view. A build that lists one ends as soon as it starts. */
module.exports = {
  dependencies: isForTelevisions ? { 'react-native-webview': { platforms: { ios: null } } } : {},
};
