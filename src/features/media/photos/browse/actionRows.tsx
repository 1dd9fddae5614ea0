import { Btn } from '@/foundation/ui/Btn';
import { Row } from '@/foundation/ui/layout';
import { P } from '@/foundation/ui/text';

interface AddOrSelectProps {
  /** "Adding 2 of 5…", or empty. */
  progress: string;
  /** Each is left out where it isn't offered. */
  onAdd?: () => unknown;
  onSelect?: () => void;
}

export function AddOrSelect({ progress, onAdd, onSelect }: AddOrSelectProps) {
  if (!onAdd && !onSelect) return null;
  return (
    <Row>
      {onAdd && <Btn kind="primary" label="+ Add photos or videos" busy={!!progress} onPress={onAdd} />}
      {!!progress && (
        <P bold role="status">
          {progress}
        </P>
      )}
      {onSelect && !progress && <Btn label="Select" onPress={onSelect} />}
    </Row>
  );
}

interface SelectingProps {
  count: number;
  onDelete: () => unknown;
  onCancel: () => void;
}

export function Selecting({ count, onDelete, onCancel }: SelectingProps) {
  return (
    <Row>
      <Btn kind="danger" label={`Delete ${count}`} disabled={count === 0} onPress={onDelete} />
      <Btn label="Cancel" onPress={onCancel} />
      <P muted style={{ flexShrink: 1 }}>
        Tap photos to tick them. They go to the bin, and you can Undo.
      </P>
    </Row>
  );
}
