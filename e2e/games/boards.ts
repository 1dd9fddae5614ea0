import type { Locator, Page } from '@playwright/test';
import { cellOf } from '@/features/games/board/battleship/sea';
import type { FromTo, Square } from '@/features/games/board/squares';
import { moveOf } from '../../test/chess';
import { group } from '../support/find';

/** A board's buttons in the order that they are drawn. */
export const cellsOf = (page: Page, board: string) => group(page, board).getByRole('button');

/** The buttons of a board that take a tap now. */
export const openCells = (page: Page, board: string) =>
  group(page, board).getByRole('button', { disabled: false });

/** Waits until the button takes taps again, as after a double tap. */
export const tap = (cell: Locator) => cell.and(cell.page().locator(':not([aria-busy=true])')).click();

interface Seen {
  board?: string;
  /** Side 1 sees the board from the far side. */
  turned?: boolean;
}

export function squareOn(page: Page, square: Square, { board = 'Chess board', turned }: Seen = {}): Locator {
  return cellsOf(page, board).nth(turned ? 63 - cellOf(square) : cellOf(square));
}

/** Taps a piece and its target. A text is a move such as "e2e4". */
export async function movePiece(page: Page, move: FromTo | string, seen?: Seen): Promise<void> {
  const { from, to } = typeof move === 'string' ? moveOf(move) : move;
  await tap(squareOn(page, from, seen));
  await tap(squareOn(page, to, seen));
}
