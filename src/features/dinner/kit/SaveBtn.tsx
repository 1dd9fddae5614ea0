import { useAction } from '@/foundation/ui/hooks/useAction';
import { DBtn } from './buttons';
import { asGrown } from './grown';
import { orToast } from './toast';

/** A form's main button: for grown-ups, busy while it sends, and a failure is toasted. */
export function SaveBtn({ onSave }: { onSave: () => unknown }) {
  const { busy, run } = useAction();
  return (
    <DBtn label="Save" kind="primary" grow busy={busy} onPress={asGrown(() => run(() => orToast(onSave)))} />
  );
}
