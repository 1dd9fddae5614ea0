import { expect, test } from 'vitest';
import { createLoader, type LoaderState } from './loader';

function start() {
  const loader = createLoader<string[]>();
  /** Begins a load whose outcome the test decides later. */
  function ask(options?: { quiet: boolean }) {
    let settle: (outcome: string[] | Promise<never>) => void;
    const done = loader.load(() => new Promise((resolve) => (settle = resolve)), options);
    const end = (outcome: string[] | Promise<never>) => (settle(outcome), done);
    return { answer: end, fail: (text: string) => end(Promise.reject(new Error(text))) };
  }
  const shows = (state: LoaderState<string[]>) => expect(loader.state.getState()).toEqual(state);
  return { loader, ask, shows };
}

test('a saved copy shows until the answer comes, and never after it', async () => {
  const { loader, ask, shows } = start();
  const load = ask();
  loader.offerCopy(['saved']);
  shows({ data: ['saved'], error: '' });
  await load.answer(['fresh']);
  loader.offerCopy(['saved']);
  shows({ data: ['fresh'], error: '' });
});

test('an earlier load that ends later changes nothing', async () => {
  const { ask, shows } = start();
  const [first, second, third] = [ask(), ask(), ask()];
  await third.answer(['new']);
  await first.answer(['old']);
  await second.fail('Too late.');
  shows({ data: ['new'], error: '' });
});

test('an edit is not undone by a load that began before it', async () => {
  const { loader, ask, shows } = start();
  await ask().answer(['milk']);
  const slow = ask();
  loader.edit((items) => [...items, 'eggs']);
  await slow.answer(['milk']);
  shows({ data: ['milk', 'eggs'], error: '' });
});

test('a failure keeps the data, and the next answer clears it without replacing equal data', async () => {
  const { loader, ask, shows } = start();
  const milk = ['milk'];
  await ask().answer(milk);
  await ask({ quiet: true }).fail('Unheard.');
  shows({ data: milk, error: '' });
  await ask().fail('Server trouble.');
  shows({ data: milk, error: 'Server trouble.' });
  await ask().answer(['milk']);
  expect(loader.state.getState().error).toBe('');
  expect(loader.state.getState().data).toBe(milk);
});

test('a write’s answer ends an earlier load’s failure, and a change ahead of the server does not', async () => {
  const { loader, ask, shows } = start();
  await ask().answer(['old']);
  await ask().fail('No answer.');
  loader.edit(() => ['hoped']);
  shows({ data: ['hoped'], error: 'No answer.' });
  loader.set(['saved']);
  shows({ data: ['saved'], error: '' });
});
