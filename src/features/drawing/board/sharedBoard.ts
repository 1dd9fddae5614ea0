import { isOffline, onSynced } from '@/foundation/offline/offline';
import { ApiError, messageOf, NEEDS_INTERNET } from '@/foundation/server/errors';
import { forThisFamily } from '@/foundation/server/saveQueue';
import { onHouseholdLeft } from '@/foundation/session/session';
import { onBackground, onForeground } from '@/native/foreground';
import { workQueue } from '@/native/workQueue';
import { loadFamilyBoard, saveFamilyBoard } from '../calls';
import type { BoardData } from '../records';

const QUIET_MS = 1200;
const OVERTAKEN = 'Somebody else has drawn on this board since. Save yours to the gallery to keep it.';

/** In this order, since the server may store the fields in another. */
const FIELDS = ['w', 'h', 'items', 'k', 'c', 't', 'p'];
const textOf = (board: BoardData | null) => JSON.stringify(board, FIELDS);

export type SharedBoard = ReturnType<typeof createSharedBoard>;

/**
 * The family board from one opening on. It sends the newest drawing whenever the hand has paused, only to the family
 * that it came from, and keeps what could not be sent. It never replaces what another device has drawn meanwhile,
 * as far as it can know: what may be old is read again before the next save.
 */
function createSharedBoard(opened: BoardData | null, toThisFamily: ReturnType<typeof forThisFamily>) {
  let unsent: BoardData | null = null;
  /** What the server can hold by our doing. After a lost answer, that is one of several. */
  let ours = [opened];
  let mayBeOld = isOffline();
  let overtaken = false;
  let timer: ReturnType<typeof setTimeout> | undefined;
  let tell: ((trouble: string) => void) | undefined;
  const inOrder = workQueue();

  async function readAgain() {
    const found = await loadFamilyBoard();
    // Then it was the copy on this device.
    if (isOffline()) throw new ApiError(0, NEEDS_INTERNET);
    overtaken = !ours.some((board) => textOf(board) === textOf(found));
    if (overtaken) throw new Error(OVERTAKEN);
    ours = [found];
    mayBeOld = false;
  }

  async function sendNewest() {
    const board = unsent;
    if (!board) return;
    try {
      if (mayBeOld) await toThisFamily(readAgain);
      ours.push(board);
      await toThisFamily(() => saveFamilyBoard(board));
      ours = [board];
      if (unsent === board) unsent = null;
    } catch (failure) {
      // A newer board would hold these strokes too, go next, and tell of its own failure.
      if (unsent !== board && !overtaken) return;
      mayBeOld = true;
      tell?.(messageOf(failure));
    }
  }

  /** Boards go one at a time, or a large one could arrive after a newer small one and replace it. */
  function flush(): Promise<void> {
    clearTimeout(timer);
    return inOrder(sendNewest);
  }

  const watches = [
    // A tab that closes says no more than this.
    onBackground(() => void flush()),
    onForeground(() => void (mayBeOld = true)),
    onSynced(() => void flush()),
  ];

  return {
    opened,
    unsent: () => unsent,
    flush,

    changed(board: BoardData) {
      unsent = board;
      clearTimeout(timer);
      timer = setTimeout(() => void flush(), QUIET_MS);
    },

    /** For the screen that shows it: `onTrouble` hears why a drawing was not sent. Returns what to call on leaving. */
    show(onTrouble: (trouble: string) => void) {
      tell = onTrouble;
      void flush();
      return () => {
        tell = undefined;
        // They have been told, and the next opening shows the family's.
        if (overtaken) unsent = null;
        void flush();
      };
    },

    stopWatching: () => watches.forEach((stop) => stop()),
  };
}

let held: SharedBoard | null = null;

function hold(board: SharedBoard | null) {
  held?.stopWatching();
  held = board;
}

onHouseholdLeft(() => hold(null));

/** Opens the one board that the whole family shares, as it is on the server or with what could not be sent yet. */
export async function openSharedBoard(): Promise<SharedBoard> {
  const unsent = held?.unsent();
  if (held && unsent) return { ...held, opened: unsent };
  const toThisFamily = forThisFamily();
  const board = createSharedBoard(await loadFamilyBoard(), toThisFamily);
  hold(board);
  return board;
}
