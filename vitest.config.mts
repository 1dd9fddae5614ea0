import { existsSync } from 'node:fs';
import path from 'node:path';
import { defineConfig, type Plugin } from 'vitest/config';

const root = import.meta.dirname;

/** Under Node, `src/native/x` is played by `test/devices/node/x.ts` where that exists. */
const nodePorts: Plugin = {
  name: 'node-ports',
  enforce: 'pre',
  resolveId(source) {
    if (path.dirname(source) !== path.join(root, 'src/native')) return null;
    const port = path.join(root, 'test/devices/node', `${path.basename(source)}.ts`);
    return existsSync(port) ? port : null;
  },
};

export default defineConfig({
  plugins: [nodePorts],
  define: { __DEV__: 'false' },
  resolve: {
    alias: {
      '@assets': path.join(root, 'assets'),
      '@': path.join(root, 'src'),
      'react-native': 'react-native-web',
    },
    extensions: ['.web.tsx', '.web.ts', '.tsx', '.ts', '.mjs', '.js', '.json'],
  },
  test: {
    include: ['{src,dev-server,test}/**/*.test.{ts,tsx}', 'scripts/**/*.test.mjs'],
    exclude: ['test/android'],
    maxWorkers: process.env.TEST_WORKERS,
    testTimeout: 30_000,
  },
});
