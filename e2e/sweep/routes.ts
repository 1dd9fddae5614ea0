import fs from 'node:fs';
import path from 'node:path';
import { REQUEST_PARAMS } from '@/setup/entry/consent/records';
import { NORA } from '../../dev-server/demo';
import { PATH_PARAMS } from './pathParams';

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

const PATH_PARAM = /\[\w+\]/;

const filledWith = (route: string, value: string) => route.replace(PATH_PARAM, encodeURIComponent(value));

/** The addresses that open a route. */
export function addressesOf(route: string): string[] {
  if (!PATH_PARAM.test(route)) return [route];
  const values = PATH_PARAMS[route];
  if (!values?.length) throw new Error(`Give ${route} real values in e2e/sweep/pathParams.ts.`);
  return values.map((value) => filledWith(route, value));
}

/** `ROUTES=^/bank` leaves out every address that this pattern does not match. */
const wanted = (address: string) => new RegExp(process.env.ROUTES ?? '').test(address);

/** Every screen's route. That of `+not-found` is an address like any other that leads nowhere. */
export const ROUTES = [...files.map(routeOf).flatMap(addressesOf), ...INNER_VIEWS].filter(wanted);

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
function junkInQuery(file: string): string[] {
  const route = routeOf(file);
  const names = paramsOf(file).filter((name) => !route.includes(`[${name}]`));
  if (names.length === 0) return [];
  const address = (given: string[], junk: string[]) =>
    `${addressesOf(route)[0]}?${new URLSearchParams(given.flatMap((name) => junk.map((value) => [name, value])))}`;
  const alone = names.length > 1 ? names.map((name) => address([name], ['constructor'])) : [];
  return [...JUNK.map((junk) => address(names, junk)), ...alone];
}

function junkInPath(route: string): string[] {
  return PATH_PARAM.test(route) ? JUNK.map(([junk = '']) => filledWith(route, junk)) : [];
}

export const junkAddresses = (): string[] =>
  files.flatMap((file) => [...junkInQuery(file), ...junkInPath(routeOf(file))]).filter(wanted);
