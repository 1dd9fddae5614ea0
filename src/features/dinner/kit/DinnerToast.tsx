import { ToastBar } from '@/foundation/ui/overlay/Toast';
import { hideToast, useToastSlot } from './toast';

const ABOVE_THE_TAB_BAR = 90;

/** Shows what `toast` says. It lies above every sheet. */
export function Toast() {
  const shown = useToastSlot();
  if (!shown) return null;
  const { text, action } = shown;

  function act() {
    hideToast();
    action?.run();
  }

  return (
    <ToastBar
      role="alert"
      msg={text}
      lift={ABOVE_THE_TAB_BAR}
      onUndo={action && act}
      undoLabel={action?.label}
    />
  );
}
