import { Toast as BaseToast } from '@/foundation/ui/overlay/Toast';

const WITH_UNDO_MS = 8000;
const PLAIN_MS = 3500;

interface Props {
  msg?: string | null;
  /** A new function restarts the toast's timer, so keep it in state beside the message. */
  onUndo?: () => unknown;
  onDone: () => void;
}

export function Toast({ msg, onUndo, onDone }: Props) {
  if (!msg) return null;

  function undo() {
    onUndo?.();
    onDone();
  }

  return (
    <BaseToast
      role="alert"
      msg={msg}
      ms={onUndo ? WITH_UNDO_MS : PLAIN_MS}
      restartOn={onUndo}
      onUndo={onUndo && undo}
      onDone={onDone}
    />
  );
}
