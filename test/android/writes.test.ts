import { beforeAll, expect, test } from '@jest/globals';
import { screen } from 'expo-router/testing-library';
import { MOM } from '../../dev-server/demo';
import { open, pass, press, server, startApp, typeInto } from './app';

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
  expect(savedOutbox()).toBe('[]');
});
