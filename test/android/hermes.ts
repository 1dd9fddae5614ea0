const INTL_IN_HERMES = ['Collator', 'NumberFormat', 'DateTimeFormat', 'getCanonicalLocales'];

const MISSING: [owner: object, names: string[]][] = [
  [Array.prototype, ['toSorted']],
  [Array, ['fromAsync']],
  [Object, ['groupBy']],
  [Map, ['groupBy']],
  [Intl, Object.getOwnPropertyNames(Intl).filter((name) => !INTL_IN_HERMES.includes(name))],
  [globalThis, ['crypto', 'BroadcastChannel', 'WebAssembly']],
];

/** Takes away what Node and Chromium have and an Android device lacks, so that using it fails here too. */
export function lackWhatHermesLacks(): void {
  for (const [owner, names] of MISSING) for (const name of names) Reflect.deleteProperty(owner, name);

  // The compiler refuses this flag in a literal when the bundles are built.
  globalThis.RegExp = new Proxy(RegExp, {
    construct(target, args: [string, string?], newTarget) {
      if (args[1]?.includes('v')) throw new SyntaxError('Hermes has no regular expression flag v.');
      return Reflect.construct(target, args, newTarget);
    },
  });
}
