import { StyleSheet } from 'react-native';
import { t } from '@/foundation/language/t';
import { Btn } from '@/foundation/ui/Btn';
import { useAction } from '@/foundation/ui/hooks/useAction';
import { Row } from '@/foundation/ui/layout';

interface Props {
  onCancel: () => void;
  onSave: () => unknown;
  onRemove?: () => unknown;
  removeLabel?: string;
  saveLabel?: string;
  saveDisabled?: boolean;
}

/** The foot of an editing sheet. Save stays busy until it is answered, so a second tap makes no second copy. */
export function SheetButtons(props: Props) {
  const {
    onCancel,
    onSave,
    onRemove,
    removeLabel = t('Remove'),
    saveLabel = t('Save'),
    saveDisabled,
  } = props;
  const { busy, run } = useAction();
  return (
    <Row style={s.row}>
      {onRemove && <Btn label={removeLabel} kind="danger" onPress={onRemove} style={s.apart} />}
      <Btn label={t('Cancel')} onPress={onCancel} />
      <Btn label={saveLabel} kind="primary" busy={busy} disabled={saveDisabled} onPress={() => run(onSave)} />
    </Row>
  );
}

const s = StyleSheet.create({
  row: { justifyContent: 'flex-end', marginTop: 4 },
  apart: { marginRight: 'auto' },
});
