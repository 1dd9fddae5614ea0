const ReactNativeEnvironment = require('@react-native/jest-preset/jest/react-native-env');
const tsx = require('tsx/cjs/api');

/** Makes what lies outside the app here, where the globals are still Node's own. */
module.exports = class AndroidEnvironment extends ReactNativeEnvironment {
  constructor(config, context) {
    super(config, context);
    this.outside = tsx.require('./outside.ts', __filename).createOutside();
    this.global.outside = this.outside;
  }

  async teardown() {
    this.outside.close();
    await super.teardown();
  }
};
