const ReactNativeEnvironment = require('@react-native/jest-preset/jest/react-native-env');
const tsx = require('tsx/cjs/api');

// A worker that frees the whole app's memory as it ends takes longer than Jest waits, which then speaks of a leak.
if (process.send) process.once('exit', () => process.exit());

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
