import fs from 'node:fs';
import path from 'node:path';
import { REQUEST_PARAMS } from '@/setup/entry/consent/records';
import { NORA } from '../../dev-server/demo';

const SCREENS = 'src/screens';

/** Routes that read their parameters by a list, not by `useParams<…>`. */
const LISTED_PARAMS: Record<string, readonly string[]> = { '/connect': REQUEST_PARAMS };

/** Views that only a parameter opens. */
const INNER_VIEWS = [
  `/approve?r=${'a'.repeat(20)}`,
  `/bank?kid=${NORA.id}&tab=computer`,
  '/calendar?add=1',
  '/chores?tab=edit',
  '/garden?open=settings',
  '/timers?tab=alarms',
];

/** A key of every object, a day that is none, a way out of a path, a script, no room to break, two at once. */
const JUNK = [
  ['constructor'],
  ['2026-13-45'],
  ['../%?#<b>'],
  ['javascript:alert(1)'],
  ['W'.repeat(300)],
  ['-1', ''],
];

const routeOf = (file: string) => `/${file.replace(/\/?\bindex\.tsx$|\.tsx$/, '')}`;

const files = fs
  .readdirSync(SCREENS, { recursive: true, encoding: 'utf8' })
  .filter((file) => file.endsWith('.tsx') && !path.basename(file).startsWith('_'))
  .sort();

/** Every screen's route. That of `+not-found` is an address like any other that leads nowhere. */
export const ROUTES = [...files.map(routeOf), ...INNER_VIEWS];

/** The sources of a file and of all of the app that it imports. */
function sourcesFrom(file: string, found = new Map<string, string>()): Map<string, string> {
  if (found.has(file)) return found;
  const source = fs.readFileSync(file, 'utf8');
  found.set(file, source);
  for (const [, name = ''] of source.matchAll(/(?:from |import\()'([@.][./][^']*)'/g)) {
    const stem = name.startsWith('@') ? name.replace('@', 'src') : path.join(path.dirname(file), name);
    const imported = [`${stem}.ts`, `${stem}.tsx`].find(fs.existsSync);
    if (imported) sourcesFrom(imported, found);
  }
  return found;
}

function paramsOf(file: string): string[] {
  const source = [...sourcesFrom(path.join(SCREENS, file)).values()].join('');
  const read = [...source.matchAll(/useParams<('[^>]+)>/g)].flatMap(
    ([, names]) => names?.match(/\w+/g) ?? [],
  );
  return [...new Set([...read, ...(LISTED_PARAMS[routeOf(file)] ?? [])])];
}

/** Each kind of junk in all of a route's parameters; and some in each alone, since one may hide another. */
export function junkAddresses(): string[] {
  return files.flatMap((file) => {
    const names = paramsOf(file);
    if (names.length === 0) return [];
    const address = (given: string[], junk: string[]) =>
      `${routeOf(file)}?${new URLSearchParams(given.flatMap((name) => junk.map((value) => [name, value])))}`;
    const alone = names.length > 1 ? names.map((name) => address([name], ['constructor'])) : [];
    return [...JUNK.map((junk) => address(names, junk)), ...alone];
  });
}
