// Leaves out what the Android build leaves out, so that a screen which needs such a part fails here.
const resolve = require('@react-native/jest-preset/jest/resolver');
const { isUnused } = require('../../scripts/bundler/unused');

const EMPTY = require.resolve('metro-runtime/src/modules/empty-module.js');

module.exports = (name, options) => {
  const file = resolve(name, options);
  return isUnused(file, undefined, 'android') ? EMPTY : file;
};
