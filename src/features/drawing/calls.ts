import { copySaver, markOnline } from '@/foundation/offline/offline';
import { api, baseGet, post } from '@/foundation/server/api';
import { SOMETHING_WRONG } from '@/foundation/server/errors';
import { path } from '@/foundation/server/path';
import type { BoardData, DrawingToSave, GalleryPage, SavedDrawing } from './records';

const BOARD_SAVE_MS = 15_000;
/** Bytes. A browser refuses to keep a longer request alive. */
const LONGEST_LAST_WORD = 64 * 1024;

const drawingPath = (id: string) => path`/v1/draw/${id}`;
const FAMILY_BOARD = '/v1/draw/board';

export const loadGallery = (offset: number) => api<GalleryPage>(path`/v1/draw?offset=${offset}`);

export async function loadDrawing(id: string): Promise<SavedDrawing> {
  const { drawing } = await api<{ drawing?: SavedDrawing }>(drawingPath(id));
  // The id "board" asks for the family board, whose answer holds no drawing.
  if (!drawing) throw new Error(SOMETHING_WRONG);
  return drawing;
}

/** Returns the new drawing's id. */
export async function addDrawing(drawing: DrawingToSave): Promise<string> {
  return (await post<{ drawing: { id: string } }>('/v1/draw', drawing)).drawing.id;
}

/** The device's copy changes too: offline, somebody would go on from the drawing as it was, and then save over this one. */
export async function saveOver(before: SavedDrawing, drawing: DrawingToSave): Promise<void> {
  const saveCopy = copySaver(drawingPath(before.id));
  await post(drawingPath(before.id), drawing);
  const { title, personId, data } = drawing;
  saveCopy({ drawing: { ...before, title, person_id: personId, data } });
}

export const deleteDrawing = (id: string) => post(path`/v1/draw/${id}/delete`);
export const restoreDrawing = (id: string) => post(path`/v1/draw/${id}/restore`);

/** Null while the family has never drawn. */
export async function loadFamilyBoard(): Promise<BoardData | null> {
  return (await api<{ data?: BoardData | null }>(FAMILY_BOARD)).data ?? null;
}

/** The time limit is for the newer boards that wait behind it. A closing tab still sends one that isn't too long. */
export async function saveFamilyBoard(data: BoardData): Promise<void> {
  const bytes = new TextEncoder().encode(JSON.stringify({ data })).length;
  const keepalive = bytes <= LONGEST_LAST_WORD;
  const saveCopy = copySaver(FAMILY_BOARD);
  await api(FAMILY_BOARD, { method: 'POST', json: { data }, timeoutMs: BOARD_SAVE_MS, keepalive });
  saveCopy({ data });
}

/** If the server answers, the app is online again. */
export async function lookForServer(): Promise<void> {
  if (await baseGet('/v1/health')) markOnline();
}
