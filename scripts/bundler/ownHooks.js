// Hooks of react-native-web that keep closed screens in memory. The web app has its own in their place.
const NAMES = ['useElementLayout', 'useHover'];

/** Resolving fails the build when the library has moved one of them. */
const OWN_HOOKS = new Map(
  NAMES.map((name) => [
    require.resolve(`react-native-web/dist/modules/${name}`),
    require.resolve(`./hooks/${name}`),
  ]),
);

module.exports = { OWN_HOOKS };
