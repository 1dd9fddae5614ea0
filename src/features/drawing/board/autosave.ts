import type { BoardData } from '../records';

const QUIET_MS = 1200;

/** Sends the newest board once the drawing has paused, or at once on `flush`. Nothing is tried again. */
export function createAutosave(send: (board: BoardData) => unknown) {
  let pending: BoardData | null = null;
  let timer: ReturnType<typeof setTimeout> | undefined;

  function flush() {
    clearTimeout(timer);
    const board = pending;
    pending = null;
    if (board) send(board);
  }

  function changed(board: BoardData) {
    pending = board;
    clearTimeout(timer);
    timer = setTimeout(flush, QUIET_MS);
  }

  return { changed, flush };
}
