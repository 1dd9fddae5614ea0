// Serves the simulated device, already linked to a pretend house.
import fs from 'node:fs';
import path from 'node:path';
import { createDemo, giveUp, greet } from '../showDemo';
import { startHouse } from './house';
import { HOUSE_KEY, HOUSE_LOGIN } from './keys';
import { linkByKey } from './link';
import { ALARM_CODE } from './seed';

/** Not the port of `npm start`, where a browser may hold the other build. */
const port = Number(process.env.PORT ?? 8090);
const housePort = Number(process.env.HOUSE_PORT ?? 8123);

const BUILD = '.build/simulated';
const SITE = '.build/house';

/** Copies the build, with a page that fills the simulated secure store. */
function makeSite(values: Record<string, string>): void {
  fs.rmSync(SITE, { recursive: true, force: true });
  fs.cpSync(BUILD, SITE, { recursive: true });
  const page = path.join(SITE, 'index.html');
  const script = `<script>globalThis.presetSecrets = ${JSON.stringify(values)};</script>`;
  fs.writeFileSync(page, fs.readFileSync(page, 'utf8').replace('</head>', `${script}</head>`));
}

async function main() {
  const house = await startHouse({ port: housePort, site: BUILD });
  makeSite(linkByKey(house));
  greet(await createDemo(port).listen(port, SITE), [
    ['Pretend house', `${house.url}, "${HOUSE_LOGIN.name}" with the password "${HOUSE_LOGIN.password}"`],
    ['Long-lived key', HOUSE_KEY],
    ['Alarm code', ALARM_CODE],
    ['Ring the door', `curl -X POST ${house.url}/control/ring`],
    ['Drop sockets', `curl -X POST ${house.url}/control/drop-sockets`],
  ]);
}

main().catch(giveUp);
