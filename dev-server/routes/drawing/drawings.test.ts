import { expect, test } from 'vitest';
import { newMap } from '@/features/drawing/mind/edits';
import type { SavedDrawing } from '@/features/drawing/records';
import { KITCHEN, MOM, NORA, THEO } from '../../demo';
import { createStandIn } from '../../standIn';
import { drawingsOf, MOST_KEPT } from './drawings';

const drawing = { title: 'Plan', personId: THEO.id, data: newMap() };

test('a kid’s drawing is their own, and only they and the grown-ups may change it', async () => {
  const server = createStandIn();
  const added = await server.as(NORA).post<{ drawing: { id: string } }>('/v1/draw', drawing);
  const path = `/v1/draw/${added.drawing.id}`;
  expect((await server.as(THEO).get<{ drawing: SavedDrawing }>(path)).drawing).toMatchObject({
    person_id: NORA.id,
    canChange: false,
  });
  await expect(server.as(THEO).post(path, drawing)).rejects.toMatchObject({ status: 403 });
  await expect(server.as(KITCHEN).post(`${path}/delete`)).rejects.toMatchObject({ status: 403 });
  await server.as(MOM).post(`${path}/delete`);
  await expect(server.as(NORA).get(path)).rejects.toMatchObject({ status: 404 });
});

test('a full gallery takes nothing more, not even from the bin', async () => {
  const server = createStandIn();
  const mom = server.as(MOM);
  await mom.post('/v1/draw/boat/delete');
  while (drawingsOf(server.demo).live.length < MOST_KEPT) await mom.post('/v1/draw', drawing);
  await expect(mom.post('/v1/draw', drawing)).rejects.toThrow('The gallery is full');
  await expect(mom.post('/v1/draw/boat/restore')).rejects.toThrow('The gallery is full');
});
