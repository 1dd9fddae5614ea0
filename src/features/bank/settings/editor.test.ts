import { expect, test } from 'vitest';
import { signIn } from '@/foundation/server/api';
import { sessionActions } from '@/foundation/session/session';
import { getSettings } from '@/kits/money/calls';
import { GRANDMA, MOM, NORA, THEO } from '../../../../dev-server/demo';
import { accountOf, bankOf, DEFAULTS } from '../../../../dev-server/routes/bank/rules';
import { signedInApp } from '../../../../test/app';
import { draftOf, inSection } from './draft';
import { createEditor, isDirty } from './editor';

async function openEditor() {
  const server = await signedInApp();
  const editor = createEditor(await getSettings());
  await editor.loadRows();
  return { server, editor, state: editor.store.getState, stored: () => bankOf(server.demo).settings };
}

test('two quick choices are both kept, and neither carries an unsaved edit', async () => {
  const { editor, state, stored } = await openEditor();
  editor.edit(inSection('save', 'interestPct', 9));
  await Promise.all([
    editor.choose('money', inSection('save', 'outDay', 2)),
    editor.choose('reading', inSection('reading', 'ore', 'iron')),
  ]);
  expect(stored()).toMatchObject({ save: { outDay: 2, interestPct: 5 }, reading: { ore: 'iron' } });
  expect(state().edited.save).toMatchObject({ outDay: 2, interestPct: 9 });
});

test('saving everything while a choice is under way keeps that choice', async () => {
  const { editor, stored } = await openEditor();
  editor.edit(inSection('save', 'interestPct', 9));
  await Promise.all([editor.choose('money', inSection('save', 'outDay', 2)), editor.saveAll()]);
  expect(stored().save).toMatchObject({ outDay: 2, interestPct: 9 });
});

test('rules that the family doesn’t have yet are saved whole with their first change, and with no other', async () => {
  const { editor, state, stored } = await openEditor();
  await editor.choose('money', inSection('save', 'outDay', 2));
  expect(state().note).toMatchObject({ ok: true });
  expect(stored()).toMatchObject({ save: { outDay: 2 }, learn: null, play: null });
  editor.edit(inSection('learn', 'perRight', 2));
  await editor.saveCard('learn');
  expect(stored()).toMatchObject({ learn: { ...DEFAULTS.learn, perRight: 2 }, play: null });

  const withoutDefaults = draftOf({ ...DEFAULTS, learn: undefined, play: null });
  expect(withoutDefaults).toMatchObject({ learn: { perRight: null, ore: 'brain' }, play: { ore: 'iron' } });
});

test('what another phone has saved since stays, and shows', async () => {
  const { server, editor, state, stored } = await openEditor();
  editor.edit(inSection('save', 'interestPct', 9));
  stored().main.name = 'Stars';
  accountOf(server.demo, NORA.id).pay = 7;
  await editor.choose('money', inSection('save', 'outDay', 2));
  expect(stored()).toMatchObject({ main: { name: 'Stars' }, save: { outDay: 2, interestPct: 5 } });
  expect(state().edited).toMatchObject({ main: { name: 'Stars' }, save: { interestPct: 9 } });

  const nora = () => state().rows.find(({ id }) => id === NORA.id);
  const row = nora();
  if (row) await editor.saveRow({ ...row, screenSchool: 45 });
  expect(accountOf(server.demo, NORA.id)).toMatchObject({ pay: 7, screenSchool: 45 });
  expect(nora()?.pay).toBe(7);
});

test('a refused choice leaves the old one, and does not hold up the next', async () => {
  const { server, editor, state } = await openEditor();
  server.fail('POST /v1/bank/settings', { status: 400, error: 'No.' });
  await editor.choose('weekly', inSection('weekly', 'ore', 'iron'));
  expect([state().note, state().edited.weekly.ore]).toEqual([
    { card: 'weekly', ok: false, text: 'No.' },
    'diamond',
  ]);

  await editor.choose('weekly', inSection('weekly', 'ore', 'gold'));
  expect([state().note?.ok, isDirty(state())]).toEqual([true, false]);
});

test('saving everything stops at the first refusal, and goes on from there next time', async () => {
  const { server, editor, state } = await openEditor();
  for (const row of state().rows.slice(0, 2)) editor.editRow({ ...row, pay: 9 });
  editor.typePin('55-55');
  server.fail(`POST /v1/bank/kids/${THEO.id}`, { status: 400, error: 'No.' });
  expect([await editor.saveAll(), state().error]).toEqual([false, 'No.']);
  expect(server.requestsTo('/v1/bank/my-pin')).toEqual([]);

  expect([await editor.saveAll(), isDirty(state())]).toEqual([true, false]);
  expect(server.requestsTo(`POST /v1/bank/kids/${NORA.id}`)).toHaveLength(1);
  expect(accountOf(server.demo, THEO.id).pay).toBe(9);
  expect(server.demo.grownups.find(({ id }) => id === MOM.id)?.pin).toBe('5555');
});

test('a PIN that waits behind a slow save never becomes that of the next one who signs in', async () => {
  const { server, editor } = await openEditor();
  editor.edit(inSection('save', 'interestPct', 9));
  editor.typePin('5555');
  const slow = server.holdAnswer('POST /v1/bank/settings');
  const saving = editor.saveAll();
  await slow.arrived;
  await sessionActions.signOut();
  await signIn('/v1/auth/login', GRANDMA.account);
  slow.release();
  await saving;
  expect(server.requestsTo('/v1/bank/my-pin')).toEqual([]);
});
