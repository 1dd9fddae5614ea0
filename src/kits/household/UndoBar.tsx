import { Toast } from '@/foundation/ui/overlay/Toast';

const WITH_UNDO_MS = 8_000;
const PLAIN_MS = 3_000;

export interface UndoBarValue {
  msg: string;
  /** Reports its own errors. */
  undo?: () => unknown;
}

/** Says what was just done. `onDone` clears the value; each new value gets its full time. */
export function UndoBar({ value, onDone }: { value: UndoBarValue | null; onDone: () => void }) {
  if (!value) return null;
  const { msg, undo } = value;

  function takeBack() {
    onDone();
    undo?.();
  }

  return (
    <Toast
      msg={msg}
      numberOfLines={2}
      ms={undo ? WITH_UNDO_MS : PLAIN_MS}
      restartOn={value}
      onDone={onDone}
      onUndo={undo && takeBack}
    />
  );
}
