import { expect, test } from 'vitest';
import { markOffline } from '@/foundation/offline/offline';
import { signedInApp } from '../../../test/app';
import { loadDrawing, loadFamilyBoard, saveFamilyBoard, saveOver } from './calls';
import type { BoardData } from './records';

test('offline, a drawing opens as it was last saved', async () => {
  await signedInApp();
  const data: BoardData = {
    kind: 'board',
    w: 1200,
    h: 600,
    items: [{ k: 'pen', c: 'red', w: 4, p: [5, 5] }],
  };
  await loadFamilyBoard();
  await saveFamilyBoard(data);
  await saveOver(await loadDrawing('boat'), { title: 'Ahoy', personId: null, data });
  markOffline();
  expect(await loadFamilyBoard()).toEqual(data);
  expect(await loadDrawing('boat')).toMatchObject({ title: 'Ahoy', canChange: true, data });
});
