import { StyleSheet } from 'react-native';
import { t } from '@/foundation/language/t';
import { Btn } from './Btn';
import { EndRow } from './layout';

interface Props {
  onCancel: () => void;
  onSave: () => unknown;
  /** Left out for something new. */
  onRemove?: () => unknown;
  removeLabel?: string;
  saveLabel?: string;
  saveDisabled?: boolean;
  removeDisabled?: boolean;
  /** Whether the form is sending, by whichever button. Save shows its own work without it. */
  busy?: boolean;
}

/** The foot of an editing form. Removing stands apart, where no hurried finger lands on it. */
export function SheetButtons(props: Props) {
  const { onCancel, onSave, onRemove, saveDisabled, busy, removeDisabled = busy } = props;
  const { removeLabel = t('Remove'), saveLabel = t('Save') } = props;
  return (
    <EndRow style={s.row}>
      {onRemove && (
        <Btn label={removeLabel} kind="danger" disabled={removeDisabled} onPress={onRemove} style={s.apart} />
      )}
      {/* On a phone too narrow for all three, these two share the second line. */}
      <EndRow style={s.together}>
        <Btn label={t('Cancel')} onPress={onCancel} />
        <Btn label={saveLabel} kind="primary" busy={busy} disabled={saveDisabled} onPress={onSave} />
      </EndRow>
    </EndRow>
  );
}

const s = StyleSheet.create({
  row: { marginTop: 4 },
  apart: { marginRight: 'auto' },
  together: { flexShrink: 1 },
});
