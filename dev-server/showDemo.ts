import { query } from '@/foundation/server/path';
import { DAD, GRANDMA, IVY, KITCHEN, MOM, NORA, NORAS_PHONE, STAFF, THEO } from './demo';
import { keepSignIns } from './keepSignIns';
import { settlingOf } from './routes/admin/starter';
import { photosOf } from './routes/media/photoStore';
import { createStandIn, type StandIn } from './standIn';

type GreetingRow = [label: string, text: string];

/** Tests leave the screensaver off, since it would cover every screen whose clock they move. */
const SAVER_MINS = 5;

/** The stand-in as a person meets it. Each port keeps sign-ins of its own, as a browser does. */
export function createDemo(port: number): StandIn {
  const server = createStandIn();
  settlingOf(server.demo).settled = true;
  photosOf(server.demo).settings.saverMins = SAVER_MINS;
  // So that the staff have a family to help.
  server.grandparents.settings.helpWanted = true;
  keepSignIns(server.world, `.build/sign-ins-${port}.json`);
  return server;
}

export function greet(url: string, more: GreetingRow[] = []): void {
  const screenPin = process.env.EXPO_PUBLIC_SCREEN_PIN;
  const rows = [
    ['Sign in', `${MOM.account.email} with the password "${MOM.account.password}"`],
    ['Grandparents', `${GRANDMA.account.email}, with the same password`],
    ['Hobri staff', `${STAFF.account.email}, with the same password`],
    ['Grown-up PINs', `${MOM.name} ${MOM.pin}, ${DAD.name} ${DAD.pin}`],
    ['Kids’ PINs', `${NORA.name} ${NORA.pin}, ${THEO.name} ${THEO.pin} (🐱 🐰 🦊 🐻), ${IVY.name} has none`],
    ...(screenPin ? [['Screen PIN', screenPin]] : []),
    ...[KITCHEN, NORAS_PHONE].map(({ name, pairCode }) => [
      name,
      `${url}/pair${query({ code: pairCode, name })}`,
    ]),
    ['', '(open one in a private window and tap Pair)'],
    ...more,
  ];
  console.log(`\nHobri is running at ${url}\n`);
  for (const [label = '', text] of rows) console.log(`  ${label.padEnd(16)}${text}`);
  console.log('\nCtrl+C stops the stand-in server. It then forgets everything but who is signed in.\n');
}

export function giveUp(error: Error): never {
  console.error(`The stand-in server could not start: ${error.message}`);
  process.exit(1);
}
