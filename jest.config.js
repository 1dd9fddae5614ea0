// Jest runs only the Android checks, since React Native's own test set-up is made for it.
const android = require('jest-expo/android/jest-preset');

const babel = {
  configFile: require.resolve('./test/android/babel.config.js'),
  caller: { name: 'metro', bundler: 'jest', platform: 'android' },
};

module.exports = {
  preset: 'jest-expo/android',
  roots: ['test/android'],
  testMatch: ['**/*.test.ts?(x)'],
  testEnvironment: './test/android/environment.js',
  transform: { ...android.transform, '\\.[jt]sx?$': ['babel-jest', babel] },
  resolver: './test/android/resolver.js',
  setupFiles: ['./test/android/setup.ts'],
  cacheDirectory: '.build/jest',
  maxWorkers: process.env.TEST_WORKERS ?? '50%',
  // The first run compiles React Native and the app. No check waits for real time otherwise.
  testTimeout: 300_000,
};
