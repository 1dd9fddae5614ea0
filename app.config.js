// Every build reads this file first, also one whose packages were installed without their scripts.
require('./scripts/bundler/webView');

/** What `app.json` says, with the settings of an Android package. */
module.exports = ({ config }) => ({
  ...config,
  android: { ...config.android, versionCode: Number(process.env.ANDROID_VERSION_CODE || 1) },
});
