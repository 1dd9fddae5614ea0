const fs = require('node:fs');
const path = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// SQLite runs as WebAssembly in the browser.
config.resolver.assetExts.push('wasm');

// Build settings are written into the scripts, so a script cached under other settings is stale.
config.cacheVersion = JSON.stringify(
  Object.entries(process.env)
    .filter(([name]) => name.startsWith('EXPO_PUBLIC_'))
    .sort(),
);

// The test-only build swaps device ports for the simulated ones, where there is one.
if (process.env.SIMULATED_DEVICE) {
  config.resolver.resolveRequest = (context, name, platform) => {
    const port = /^@\/native\/(\w+)$/.exec(name)?.[1];
    const filePath = ['ts', 'tsx']
      .map((ending) => path.join(__dirname, `e2e/support/device/${port}.${ending}`))
      .find((file) => port && fs.existsSync(file));
    return filePath ? { type: 'sourceFile', filePath } : context.resolveRequest(context, name, platform);
  };
}

module.exports = config;
