/** The oldest Android that the app runs on, Android 7. */
const OLDEST = 24;

const OPENING =
  /^\s*(?:export |declare )*(?:module|(?:abstract )?class|interface) ([\w.$]+)(?:<.*?>)?\s*(.*)\{\s*$/;
const MEMBER =
  /^\s*(?:public |protected )?(?:static )?(?:abstract )?([\w$]+)(?:<.*?>)?(?:\((.*)\))?:?\s*(.*?);/;

/** The classes that a heading names after "extends" and "implements", without their type parameters. */
const parentsIn = (heritage) => heritage.replace(/<.*?>+/g, '').match(/[\w$]+(\.[\w$]+)+/g) ?? [];

/** Reads a list of Android's API in TypeScript: each class with its parents, its members and since when they exist. */
export function readApi(list) {
  const classes = new Map();
  const path = [];
  let since = 0;
  for (const line of list.split('\n')) {
    const age = /@since (\d+)/.exec(line);
    if (age) {
      since = Number(age[1]);
      continue;
    }
    const [, opened, heritage] = OPENING.exec(line) ?? [];
    const [, name, params, value] = MEMBER.exec(line) ?? [];
    if (opened) {
      path.push(opened);
      const parents = parentsIn(heritage);
      // A class's inner classes follow it in a module of the same name.
      if (!classes.has(path.join('.'))) classes.set(path.join('.'), { since, parents, members: new Map() });
    } else if (/^\s*\}\s*$/.test(line)) {
      path.pop();
    } else if (name) {
      const { members } = classes.get(path.join('.'));
      const count = params && params.split(/,(?![^<(]*[>)])/).length;
      const key = params === undefined ? name : `${name}/${count || 0}`;
      // Of two forms with as many parameters, the older counts.
      members.set(key, { value, since: Math.min(since, members.get(key)?.since ?? since) });
    }
    if (opened || name) since = 0;
  }
  return classes;
}

/** Since when a member exists, also if a parent has it; undefined when nobody does. */
function sinceOf(api, owner, key) {
  const type = api.get(owner);
  if (!type) return undefined;
  const since =
    type.members.get(key)?.since ??
    type.parents.map((parent) => sinceOf(api, parent, key)).find((found) => found !== undefined);
  return since === undefined ? undefined : Math.max(since, type.since);
}

/** How many parameters a descriptor such as "(ILjava/lang/String;[B)V" has. */
const countParams = (descriptor) => descriptor.replace(/\).*/, '').match(/\[*(L[^;]*;|\w)/g)?.length ?? 0;

const CLASS = /(?:class|interface) ([\w.$]+)(?:<.*?>)?(.*) \{/;
const REFERENCE = /(?:Method|Field) (?:([\w/$]+)\.)?([\w$]+|"<init>"):(\S+)/g;
const CONSTANT = /static final \S+ (\w+) = "?(.*?)"?;/g;
const VERSION = 'android/os/Build$VERSION.SDK_INT';

const classesIn = (disassembly) => disassembly.split(/^Compiled from .*\n/m).slice(1);

/** The calls that Android doesn't have, or the oldest one doesn't while their method never asks for the version. */
export function missingCalls(disassembly, api) {
  const missing = new Set();
  for (const type of classesIn(disassembly)) {
    const [, name, heritage] = CLASS.exec(type);
    const known = new Map(api).set(name, { since: 0, parents: parentsIn(heritage), members: new Map() });

    for (const method of type.split('\n\n')) {
      for (const [, path, member, descriptor] of method.matchAll(REFERENCE)) {
        const owner = path?.replace(/[/$]/g, '.') ?? name;
        if (owner !== name && !/^(android|java|javax)\./.test(owner)) continue;
        const key = descriptor.startsWith('(')
          ? `${member.replace('"<init>"', 'constructor')}/${countParams(descriptor)}`
          : member;
        const since = sinceOf(known, owner, key);
        if (since === undefined && owner !== name) missing.add(`${name}: Android has no ${owner}.${key}`);
        if (since > OLDEST && !method.includes(VERSION))
          missing.add(`${name}: ${owner}.${key} came with API ${since}, so ask for the version first`);
      }
    }
  }
  return [...missing];
}

/** The constants whose value isn't Android's. */
export function wrongConstants(disassembly, api) {
  return classesIn(disassembly).flatMap((type) => {
    const owner = CLASS.exec(type)[1].replaceAll('$', '.');
    return [...type.matchAll(CONSTANT)]
      .map(([, name, value]) => ({ name, value, real: api.get(owner)?.members.get(name)?.value }))
      .filter(({ value, real }) => real?.replaceAll('"', '') !== value)
      .map(({ name, value, real }) => `${owner}.${name} is ${real}, not ${value}`);
  });
}
