/** Imports run one way: screens → shell → setup, features → foundation → native. */
const oneWay = (from, above) => ({
  name: `${from.replace(/\W+/g, '-')}-imports-only-downwards`,
  severity: 'error',
  from: { path: `^src/(${from})/`, pathNot: '\\.test\\.tsx?$' },
  to: { path: `^src/(${above})/` },
});

module.exports = {
  forbidden: [
    oneWay('native', 'foundation|features|setup|shell|screens'),
    oneWay('foundation', 'features|setup|shell|screens'),
    oneWay('features|setup', 'shell|screens'),
    oneWay('shell', 'screens'),
    { name: 'no-cycles', severity: 'error', from: {}, to: { circular: true } },
    {
      name: 'the-app-ships-no-test-code',
      severity: 'error',
      from: { path: '^src/', pathNot: '\\.test\\.tsx?$' },
      to: { path: '^(dev-server|e2e|test|bench|scripts)/' },
    },
  ],
  options: {
    doNotFollow: { path: 'node_modules' },
    exclude: { path: 'node_modules' },
    tsConfig: { fileName: 'tsconfig.json' },
    tsPreCompilationDeps: true,
  },
};
