// Outside pages open in react-native-webview, whose Android side gives them more than a family would.
// This runs after every install, and before every build (`app.config.js`).
const fs = require('node:fs');
const path = require('node:path');

const SOURCES = path.join(
  path.dirname(require.resolve('react-native-webview/package.json')),
  'android/src/main/java/com/reactnativecommunity/webview',
);

/** In each file, a line of the package that gives way to ours. */
const CHANGES = [
  // A page gets whatever the app may use, without a question, and the app may use the camera.
  ['RNCWebChromeClient.java', 'androidPermission = Manifest.permission.CAMERA;', 'request.deny(); return;'],
  // A page opened without a memory loses its cookies only. Sites keep sign-ins in their storage too.
  [
    'RNCWebViewManagerImpl.kt',
    'CookieManager.getInstance().removeAllCookies(null);',
    'CookieManager.getInstance().removeAllCookies(null); android.webkit.WebStorage.getInstance().deleteAllData()',
  ],
];

for (const [name, theirs, ours] of CHANGES) {
  const file = path.join(SOURCES, name);
  const source = fs.readFileSync(file, 'utf8');
  if (source.includes(ours)) continue;
  if (source.split(theirs).length !== 2)
    throw new Error(
      `scripts/bundler/webView.js expects “${theirs}” once in ${name}. Has the package changed?`,
    );
  // Other checkouts can share the file, so it is replaced, not written to.
  const changed = `${file}.${process.pid}`;
  fs.writeFileSync(changed, source.replace(theirs, ours));
  fs.renameSync(changed, file);
}
