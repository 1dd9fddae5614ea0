/** Shared code that would cost less than this to repeat is copied to its users: a request costs more. */
const COPY_LIMIT = 12_000;

/** The module and all that it imports at once, except the modules that are `had` already. */
function reach(modules, first, had = new Set()) {
  const found = new Set(had.has(first) ? [] : [first]);
  for (const id of found) {
    for (const imported of modules.get(id).imports) if (!had.has(imported)) found.add(imported);
  }
  return found;
}

/** The modules that `import()`s need beyond the start-up script, in groups that have the same users. */
function groupByUsers(modules, start) {
  const targets = new Set([...modules.values()].flatMap(({ importsLater }) => importsLater));
  const usersOf = new Map();
  for (const target of targets) {
    for (const id of reach(modules, target, start)) usersOf.set(id, [...(usersOf.get(id) ?? []), target]);
  }

  const groups = new Map();
  for (const [id, users] of usersOf) {
    const key = users.join();
    if (!groups.has(key)) groups.set(key, { users, ids: [] });
    groups.get(key).ids.push(id);
  }
  return [...groups.values()];
}

/**
 * Decides which script holds which modules. `modules` maps an id to `{ size, imports, importsLater }`. Returns the
 * ids of the start-up script, and the other scripts, each with the `import()` targets that use it.
 */
function planScripts(modules, entries) {
  const start = new Set(entries.flatMap((entry) => [...reach(modules, entry)]));
  const shared = [];
  const own = new Map();
  for (const { users, ids } of groupByUsers(modules, start)) {
    const size = ids.reduce((sum, id) => sum + modules.get(id).size, 0);
    if (size * (users.length - 1) > COPY_LIMIT) shared.push({ users, ids });
    else for (const user of users) own.set(user, [...(own.get(user) ?? []), ...ids]);
  }
  return { start, scripts: [...shared, ...[...own].map(([user, ids]) => ({ users: [user], ids }))] };
}

module.exports = { planScripts };
