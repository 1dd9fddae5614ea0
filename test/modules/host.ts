import { spawn } from 'node:child_process';
import { createInterface } from 'node:readline';

/** Set while the Android modules are being checked. */
export const KOTLIN_CLASSES = process.env.KOTLIN_CLASSES ?? '';

type Answer = { value: unknown } | { error: string };

const word = (value: unknown): string =>
  Array.isArray(value) ? value.map(word).join() : encodeURIComponent(String(value));

/** Starts a Java machine that runs the app's Android modules. Their files lie in the folder `home`. */
export function startHost(home = '') {
  const host = spawn('java', ['-XX:TieredStopAtLevel=1', `-Dhome=${home}`, '-cp', KOTLIN_CLASSES, 'HostKt'], {
    stdio: ['pipe', 'pipe', 'inherit'],
  });
  const waiting = new Map<string, (answer: Answer) => void>();
  let lastCall = 0;

  createInterface(host.stdout).on('line', (line) => {
    const [call = ''] = line.split(' ', 1);
    waiting.get(call)?.(JSON.parse(line.slice(call.length)) as Answer);
    waiting.delete(call);
  });

  async function call(name: string, args: unknown[]): Promise<unknown> {
    const id = `${++lastCall}`;
    const answered = new Promise<Answer>((resolve) => waiting.set(id, resolve));
    host.stdin.write(`${[id, name, ...args.map(word)].join(' ')}\n`);
    const answer = await answered;
    if ('error' in answer) throw new Error(answer.error);
    return answer.value;
  }

  /** A module by its name, whose every call goes to Kotlin, except those of `own`. */
  function module<Module extends object>(name: string, own: Partial<Module> = {}): Module {
    return new Proxy(own, {
      // So that a test can spy on any of them.
      has: () => true,
      get: (_, method: string) =>
        Reflect.get(own, method) ?? ((...args: unknown[]) => call(`${name}.${method}`, args)),
    }) as Module;
  }

  return { module, stop: () => host.kill() };
}
