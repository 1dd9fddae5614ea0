const isOurs = (name) => name.startsWith('@/') || name.startsWith('.');

module.exports = {
  presets: ['expo/internal/babel-preset'],
  plugins: ['@babel/plugin-transform-dynamic-import'],
  // As in the build, one of the app's modules runs when it is first used, not when it is imported.
  overrides: [{ test: '../../src', presets: [['expo/internal/babel-preset', { lazyImports: isOurs }]] }],
};
