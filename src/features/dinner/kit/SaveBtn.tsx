import { DBtn } from './buttons';
import { orToast } from './toast';

/** A form's main button: for grown-ups, busy while it sends, and a failure is toasted. */
export function SaveBtn({ onSave }: { onSave: () => unknown }) {
  return <DBtn grown label="Save" kind="primary" grow onPress={() => orToast(onSave)} />;
}
