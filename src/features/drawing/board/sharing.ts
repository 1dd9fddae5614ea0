import { onHouseholdLeft } from '@/foundation/session/session';
import { workQueue } from '@/native/workQueue';
import { loadFamilyBoard, saveFamilyBoard } from '../calls';
import type { BoardData } from '../records';

/** The newest board that is still being saved. */
let onItsWay: BoardData | null = null;
const inTurn = workQueue();

onHouseholdLeft(() => {
  onItsWay = null;
});

/** Boards go one at a time, or a large one could arrive after a newer small one and replace it. */
export async function sendFamilyBoard(board: BoardData): Promise<void> {
  onItsWay = board;
  try {
    await inTurn(async () => onItsWay === board && saveFamilyBoard(board));
  } catch (failure) {
    // A newer board holds these strokes too, and tells of its own failure.
    if (onItsWay === board) throw failure;
  } finally {
    if (onItsWay === board) onItsWay = null;
  }
}

/** While a board is on its way, the server's copy lacks the last strokes. */
export const newestFamilyBoard = async () => onItsWay ?? loadFamilyBoard();
