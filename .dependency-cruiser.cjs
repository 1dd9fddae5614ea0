const TESTS = '\\.test\\.tsx?$';

/** Imports run one way: screens → shell → setup, features → kits → foundation → native. */
const oneWay = (from, above) => ({
  name: `${from.replace(/\W+/g, '-')}-imports-only-downwards`,
  from: { path: `^src/(${from})/`, pathNot: TESTS },
  to: { path: `^src/(${above})/` },
});

/** A kit imports only kits that stand before it here, so they form no circle. Any other kit stands last. */
const KITS = ['speech', 'money', 'timers', 'games'];

const kitOrder = [...KITS, `(?!(?:${KITS.join('|')})/)[^/]+`].map((kit, place) => ({
  name: 'kits-import-only-earlier-kits',
  from: { path: `^src/kits/(${kit})/`, pathNot: TESTS },
  to: { path: '^src/kits/', pathNot: `^src/kits/(${['$1', ...KITS.slice(0, place)].join('|')})/` },
}));

/** The games are rooms of one house: a topic imports only its own files and those of `open` topics. */
const gameWall = (topics, open) => ({
  name: 'a-game-topic-imports-only-the-games-kit',
  comment: 'Families may also import the boards they play on, and the shell every game.',
  from: { path: `^src/features/games/(${topics})/`, pathNot: TESTS },
  to: { path: '^src/features/games/', pathNot: `^src/features/games/($1|${open})/` },
});

const rules = [
  oneWay('native', 'foundation|kits|features|setup|shell|screens'),
  oneWay('foundation', 'kits|features|setup|shell|screens'),
  oneWay('kits', 'features|setup|shell|screens'),
  oneWay('features|setup', 'shell|screens'),
  oneWay('shell', 'screens'),
  {
    name: 'a-feature-imports-no-other',
    comment: 'Move what both need into src/kits. Only home, which shows them all, may import the others.',
    from: { path: '^src/(features/[^/]+|setup)/', pathNot: ['^src/features/home/', TESTS] },
    to: { path: '^src/(features|setup)/', pathNot: '^src/$1/' },
  },
  { name: 'no-cycles', from: {}, to: { circular: true } },
  ...kitOrder,
  gameWall('(?!(?:families|shell)/)[^/]+', 'kit'),
  gameWall('families', 'kit|board'),
  {
    name: 'rules-draw-nothing',
    comment:
      'In the games and in drawing, a .ts file is plain rules unless it is a hook, named useSomething.ts.',
    from: { path: '^src/(features|kits)/(games|drawing)/.*\\.ts$', pathNot: ['/use[A-Z]\\w*\\.ts$', TESTS] },
    to: {
      path: ['^node_modules/(react|react-native|react-native-svg)/', '^src/(?!foundation/session/).*\\.tsx$'],
      dependencyTypesNot: ['type-only'],
    },
  },
  {
    name: 'the-app-ships-no-test-code',
    from: { path: '^src/', pathNot: TESTS },
    to: { path: '^(dev-server|e2e|test|bench|scripts)/' },
  },
];

module.exports = {
  forbidden: rules.map((rule) => ({ severity: 'error', ...rule })),
  options: {
    doNotFollow: { path: 'node_modules' },
    tsConfig: { fileName: 'tsconfig.json' },
    tsPreCompilationDeps: true,
  },
};
