import { expect, test } from 'vitest';
import { sessionActions } from '@/foundation/session/session';
import { KITCHEN } from '../../../../dev-server/demo';
import { signedInApp } from '../../../../test/app';
import { newMap } from '../mind/edits';
import { carryDrafts, mindDraft, pageDrafts, takeUpDrafts } from './drafts';

const RED = [{ r: 1, c: '#f00', f: 1 }] as const;
const BLUE = [{ r: 2, c: '#00f', f: 1 }] as const;

function closeApp() {
  pageDrafts.clear();
  delete mindDraft.map;
}

test('drafts come back once from a restart that the app made, to their own family', async () => {
  const { demo } = await signedInApp(KITCHEN);
  pageDrafts.set('cat', RED).set('boat', RED);
  mindDraft.map = newMap();
  await carryDrafts();
  closeApp();
  pageDrafts.set('boat', BLUE);
  await takeUpDrafts(demo.id);
  expect([...pageDrafts]).toEqual([
    ['boat', BLUE],
    ['cat', RED],
  ]);
  expect(mindDraft.map).toEqual(newMap());

  closeApp();
  await takeUpDrafts(demo.id);
  expect([pageDrafts.size, mindDraft]).toEqual([0, {}]);

  pageDrafts.set('cat', RED);
  await carryDrafts();
  closeApp();
  await takeUpDrafts('another family');
  expect(pageDrafts.size).toBe(0);

  pageDrafts.set('cat', RED);
  await carryDrafts();
  await sessionActions.signOut();
  await takeUpDrafts(demo.id);
  expect(pageDrafts.size).toBe(0);
});
