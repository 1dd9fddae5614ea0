import { startHouse } from './house';
import { HOUSE_KEY, HOUSE_LOGIN } from './keys';
import { ALARM_CODE } from './seed';

const DEFAULT_PORT = 8123;

function greet({ url }: { url: string }): void {
  console.log(`
The pretend house is running at ${url}

  Sign in         "${HOUSE_LOGIN.name}" with the password "${HOUSE_LOGIN.password}"
  Long-lived key  ${HOUSE_KEY}
  Alarm code      ${ALARM_CODE}
  Ring the door   curl -X POST ${url}/control/ring
  Drop sockets    curl -X POST ${url}/control/drop-sockets

Only the app can link to it, not the browser build. Ctrl+C stops it.
`);
}

startHouse({ port: Number(process.env.PORT ?? DEFAULT_PORT) }).then(greet, (error: Error) => {
  console.error(`The pretend house could not start: ${error.message}`);
  process.exitCode = 1;
});
