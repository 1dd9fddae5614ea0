const fs = require('node:fs');
const path = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// SQLite runs as WebAssembly in the browser.
config.resolver.assetExts.push('wasm');

// Build settings are written into the scripts, so a script cached under other settings is stale.
config.cacheVersion = Object.keys(process.env)
  .filter((name) => name.startsWith('EXPO_PUBLIC_'))
  .map((name) => `${name}=${process.env[name]}`)
  .sort()
  .join();

// Libraries pull these into the start-up script, though nothing calls them in a browser.
const UNUSED_ON_WEB = [
  /react-native-web[\\/].*[\\/]exports[\\/](FlatList|SectionList|VirtualizedList)[\\/]/,
  /node_modules[\\/]expo[\\/]devtools\.js$/,
];

/** The test-only build swaps device ports for the simulated ones, where there is one. */
function simulatedPort(name) {
  const port = process.env.SIMULATED_DEVICE && /^@\/native\/(\w+)$/.exec(name)?.[1];
  if (!port) return undefined;
  return ['ts', 'tsx']
    .map((ending) => path.join(__dirname, `e2e/support/device/${port}.${ending}`))
    .find((file) => fs.existsSync(file));
}

config.resolver.resolveRequest = (context, name, platform) => {
  const filePath = simulatedPort(name);
  if (filePath) return { type: 'sourceFile', filePath };

  const found = context.resolveRequest(context, name, platform);
  const webBuild = platform === 'web' && !context.dev;
  return webBuild && UNUSED_ON_WEB.some((unused) => unused.test(found.filePath)) ? { type: 'empty' } : found;
};

module.exports = config;
