import { expect, test } from 'vitest';
import { mountHook } from '../../../../test/hook';
import { useFields } from './useFields';

test('a saved form starts afresh, but not under the next entry', async () => {
  const blank = { name: '', pin: '' };
  const form = await mountHook(() => useFields(blank));
  await form.step(({ change }) => change({ name: 'Theo' }));
  const sent = form.now().draft;
  await form.step(({ field }) => field('name').onChangeText('Ivy'));
  await form.step(({ clear }) => clear(sent));
  expect(form.now().draft.name).toBe('Ivy');
  await form.step(({ clear, draft }) => clear(draft));
  expect(form.now().draft).toEqual(blank);
});

test('what was half typed comes back when a record that was opened meanwhile is done with', async () => {
  const form = await mountHook(() => useFields({ id: '', name: '' }));
  await form.step(({ change }) => change({ name: 'Feed the f' }));
  await form.step(({ open }) => open({ id: '1', name: 'Dishes' }));
  await form.step(({ open }) => open({ id: '2', name: 'Trash' }));
  expect(form.now()).toMatchObject({ draft: { id: '2' }, changed: true });
  await form.step(({ clear, draft }) => clear(draft));
  expect(form.now()).toMatchObject({ draft: { id: '', name: 'Feed the f' }, changed: true });
  await form.step(({ clear, draft }) => clear(draft));
  expect(form.now()).toMatchObject({ draft: { name: '' }, changed: false });
});
