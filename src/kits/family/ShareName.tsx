import { Btn } from '@/foundation/ui/Btn';
import { Field } from '@/foundation/ui/Field';
import { Row } from '@/foundation/ui/layout';
import { P } from '@/foundation/ui/text';

interface Props {
  /** The person's own name. */
  name: string;
  v: string;
  onChange: (text: string) => void;
  onSave?: () => unknown;
  onCancel?: () => unknown;
  label?: string;
}

/** The field for the name that connected families see. */
export function ShareName({ name, v, onChange, onSave, onCancel, label = 'Name other families see' }: Props) {
  return (
    <>
      <Field
        label={label}
        value={v}
        onChangeText={onChange}
        maxLength={60}
        placeholder="Alex Rivera"
        boxStyle={{ maxWidth: 260 }}
      />
      <P muted>Your family sees “{name}”. Families you connect with see this.</P>
      {(onSave ?? onCancel) && (
        <Row>
          {onSave && <Btn label="Save" kind="primary" onPress={onSave} />}
          {onCancel && <Btn label="Cancel" onPress={onCancel} />}
        </Row>
      )}
    </>
  );
}
