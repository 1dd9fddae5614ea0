import { query } from '@/foundation/server/path';
import { DAD, IVY, KITCHEN, MOM, NORA, THEO } from './demo';
import { createStandIn } from './standIn';

const DEFAULT_PORT = 8080;

function greet(ownUrl: string): void {
  // With hot reload, the app is served by Expo and only calls this server.
  const url = process.env.APP_URL ?? ownUrl;
  const screenPin = process.env.EXPO_PUBLIC_SCREEN_PIN;
  const rows = [
    ['Sign in', `${MOM.account.email} with the password "${MOM.account.password}"`],
    ['Grown-up PINs', `${MOM.name} ${MOM.pin}, ${DAD.name} ${DAD.pin}`],
    ['Kids’ PINs', `${NORA.name} ${NORA.pin}, ${THEO.name} ${THEO.pin} (🐱 🐰 🦊 🐻), ${IVY.name} has none`],
    ...(screenPin ? [['Screen PIN', screenPin]] : []),
    ['Kitchen screen', `${url}/pair${query({ code: KITCHEN.pairCode, name: KITCHEN.name })}`],
    ['', '(open it in a private window and tap Pair)'],
  ];
  console.log(`\nHobri is running at ${url}\n`);
  for (const [label = '', text] of rows) console.log(`  ${label.padEnd(16)}${text}`);
  console.log('\nThe stand-in server keeps everything in memory. Ctrl+C stops it.\n');
}

createStandIn()
  .listen(Number(process.env.PORT ?? DEFAULT_PORT), process.env.SITE_DIR ?? 'dist')
  .then(greet, (error: Error) => {
    console.error(`The stand-in server could not start: ${error.message}`);
    process.exitCode = 1;
  });
