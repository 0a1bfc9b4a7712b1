// Gives tests an empty object in place of `react-native-nitro-modules`.
module.exports = {};
