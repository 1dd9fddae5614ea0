// Expo puts whatever two routes share into the start-up script, which so grows with every feature.
// We take the web app from it in one piece instead, and cut that by who uses each module.
const { createHash } = require('node:crypto');
const path = require('node:path');
const { planScripts } = require('./plan');

/** Metro writes a module as `__d(function…,id,dependencies);`, at the start of a line. */
const BEFORE_MODULE = /\n(?=__d\()/;
const MODULE_ID = /\},(\d+),\[[^[\]]*\]\);$/;
const FIRST_RUN = /\n__r\(\d+\);/;

function expectThat(holds, what) {
  if (!holds) throw new Error(`scripts/bundler/split.js expects that ${what}. Has Expo or Metro changed?`);
}

/** Takes the script apart: Metro's runtime, each module's code by id, and the calls that start the app. */
function takeApart(source) {
  const runsAt = source.search(FIRST_RUN);
  expectThat(runsAt > 0, 'the script ends by running its first modules');
  const [runtime, ...definitions] = source.slice(0, runsAt).split(BEFORE_MODULE);
  const runs = source.slice(runsAt);
  return {
    runtime,
    code: new Map(definitions.map((text) => [Number(MODULE_ID.exec(text)?.[1]), text])),
    runs,
    entries: [...runs.matchAll(/__r\((\d+)\)/g)].map(([, id]) => Number(id)),
  };
}

function describeModules(files, graph, idOf, code) {
  const describe = (file) => {
    const id = idOf(file);
    expectThat(code.has(id), `the script defines ${file}`);
    const found = [...graph.dependencies.get(file).dependencies.values()].filter((it) => it.absolutePath);
    const idsOf = (...kinds) =>
      found.filter((it) => kinds.includes(it.data.data.asyncType)).map((it) => idOf(it.absolutePath));
    // A worker is a script of its own already, and stays as it is.
    return [id, { file, size: code.get(id).length, imports: idsOf(null), importsLater: idsOf('async') }];
  };
  expectThat(files.length === code.size, 'each module starts a line');
  return new Map(files.map(describe));
}

/** The hash lets browsers keep a script for good. The name is only for whoever reads the network log. */
function fileName(name, source) {
  const hash = createHash('sha256').update(source).digest('hex').slice(0, 10);
  return `${path.parse(name).name.replace(/\W/g, '')}-${hash}.js`;
}

function cut(whole, workers, graph, idOf) {
  const { runtime, code, runs, entries } = takeApart(whole.source);
  const modules = describeModules(whole.metadata.modulePaths, graph, idOf, code);
  const { start, scripts } = planScripts(modules, entries);
  const folder = path.posix.dirname(whole.filename);
  const codeOf = (ids) => [...ids].map((id) => code.get(id)).join('\n');
  const artifact = (name, source, metadata) => ({
    ...whole,
    filename: `${folder}/${fileName(name, source)}`,
    source,
    metadata: { ...whole.metadata, ...metadata },
  });

  const later = scripts.map(({ users, ids }) =>
    artifact(users.length > 1 ? 'shared' : modules.get(users[0]).file, codeOf(ids), { isAsync: true }),
  );
  const needs = {};
  scripts.forEach(({ users }, place) => users.forEach((user) => (needs[user] ??= []).push(place)));
  const files = later.map(({ filename }) => path.posix.basename(filename));
  const table = `var LATER_SCRIPTS=${JSON.stringify({ folder, files, needs, workers })};`;
  return [artifact('start', [table, runtime, codeOf(start), runs].join('\n')), ...later];
}

/** Wraps Expo's serializer. Phones and hot reload get their scripts as Expo makes them. */
function withSplitScripts(serialize) {
  async function serializeAndSplit(entry, runtime, graph, options) {
    const { platform, dev } = graph.transformOptions;
    if (platform !== 'web' || dev) return serialize(entry, runtime, graph, options);

    const serializerOptions = { ...options.serializerOptions, splitChunks: false };
    const output = await serialize(entry, runtime, graph, { ...options, serializerOptions });
    const [whole, ...more] = output.artifacts?.filter((it) => it.type === 'js' && !it.metadata.isAsync) ?? [];
    expectThat(whole && more.length === 0, 'the app comes as one script');
    const idOf = (file) => options.createModuleId(file, { platform, environment: 'client' });
    const others = output.artifacts.filter((it) => it !== whole);
    const workers = Object.fromEntries(
      others
        .filter((it) => it.type === 'js')
        .map((it) => [idOf(path.resolve(options.projectRoot, it.originFilename)), `/${it.filename}`]),
    );
    return { ...output, artifacts: [...cut(whole, workers, graph, idOf), ...others] };
  }
  // Expo knows its own serializer by marks on the function.
  return Object.assign(serializeAndSplit, serialize);
}

module.exports = { withSplitScripts };
