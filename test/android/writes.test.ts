import { beforeAll, expect, test } from '@jest/globals';
import { act, fireEvent, screen } from 'expo-router/testing-library';
import { sessionActions } from '@/foundation/session/session';
import { MOM } from '../../dev-server/demo';
import { open, pass, press, server, settle, startApp, textBox, typeInto } from './app';
import { viewCommands } from '../devices/android/viewCommands';

async function writeNote(text: string) {
  await press('+ New note');
  await typeInto('Note', text);
  await press('Save');
}

async function timesOnServer(text: string) {
  const { notes } = await server.as(MOM).get<{ notes: { text: string }[] }>('/v1/notes');
  return notes.filter((note) => note.text === text).length;
}

const savedOutbox = () => outside.database.get("SELECT v FROM kv WHERE k = 'o:outbox'")?.v;

beforeAll(async () => {
  await startApp('grownup');
  await open('/notes');
});

test('a note is saved online', async () => {
  await writeNote('Feed the cat');
  expect(await timesOnServer('Feed the cat')).toBe(1);
  expect(screen.queryAllByText('Feed the cat')).toHaveLength(1);
});

test('a note written offline waits in SQLite and arrives once, though an answer is lost', async () => {
  server.goDown();
  await writeNote('Water the beans');
  expect(screen.queryAllByText('Water the beans')).toHaveLength(1);
  expect(savedOutbox()).toContain('Water the beans');

  server.comeUp();
  server.loseAnswer('POST /v1/notes');
  await pass(60_000, 5000);
  expect(server.requestsTo('POST /v1/notes')).toHaveLength(2);
  expect(await timesOnServer('Water the beans')).toBe(1);
  expect(savedOutbox()).toBeUndefined();
});

test('what is typed into a sheet is left alone', async () => {
  await press('+ New note');
  viewCommands.length = 0;
  for (const text of ['M', 'Mi', 'Milk']) await typeInto('Note', text);
  expect(viewCommands).toEqual([]);
  await press('Save');
  expect(await timesOnServer('Milk')).toBe(1);
});

test('a box still takes its owner’s word: a pairing code loses its blank', async () => {
  await open('/pair');
  await press('Type a code instead');
  await typeInto('Code', 'b2tc 2rcu');
  expect(viewCommands.at(-1)).toContain('B2TC2RCU');
});

test('the keyboard’s own key adds a note to the week, once', async () => {
  const note = 'Or write anything — leftovers, party, fasting…';
  await open('/dinner/week');
  fireEvent.press(screen.getAllByText('+ Pick')[0]!);
  await settle();
  await typeInto(note, 'Picnic');
  for (const key of ['submitEditing', 'submitEditing']) fireEvent(textBox(note), key);
  await settle();
  expect(server.requestsTo('POST /v1/dinner/plan')).toHaveLength(1);
  expect(screen.queryAllByText('Picnic')).toHaveLength(1);
});

test('after a sign-out nothing of the family can be read on the disk', async () => {
  const PRIVATE = /Feed the cat|Maya/;
  expect(PRIVATE.test(outside.diskText())).toBe(true);
  await act(sessionActions.signOut);
  await settle();
  expect(PRIVATE.test(outside.diskText())).toBe(false);
});
