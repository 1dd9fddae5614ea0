/** Runs the app as on a phone. Vitest has all other tests, but React Native's own test set-up is made for Jest. */
function checksOn(platform, folder) {
  // Jest knows plug-ins only above its projects.
  const { watchPlugins: _, ...preset } = require(`jest-expo/${platform}/jest-preset`);
  const babel = {
    configFile: require.resolve('./test/android/babel.config.js'),
    caller: { name: 'metro', bundler: 'jest', platform },
  };
  return {
    ...preset,
    rootDir: __dirname,
    roots: ['test/android'],
    testMatch: [`**/${folder}/*.test.ts?(x)`],
    testEnvironment: './test/android/environment.js',
    transform: { ...preset.transform, '\\.[jt]sx?$': ['babel-jest', babel] },
    resolver: './test/android/resolver.js',
    setupFiles: [...preset.setupFiles, './test/android/setup.ts'],
    cacheDirectory: '.build/jest',
  };
}

module.exports = {
  projects: [checksOn('android', 'android'), checksOn('ios', 'android/iphone')],
  maxWorkers: process.env.TEST_WORKERS ?? '50%',
  // The first run compiles React Native and the app. No check waits for real time otherwise.
  testTimeout: 300_000,
};
