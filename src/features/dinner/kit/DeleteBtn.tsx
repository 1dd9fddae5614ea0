import { useState } from 'react';
import { DBtn } from './buttons';
import { asGrown } from './grown';

/** Deletes at the second press. A double tap counts as one. */
export function DeleteBtn({ onDelete, size }: { onDelete: () => unknown; size?: 'normal' | 'small' }) {
  const [armed, setArmed] = useState(false);
  return (
    <DBtn
      size={size}
      spends={!armed}
      label={armed ? 'Really delete?' : 'Delete'}
      onPress={asGrown(() => (armed ? onDelete() : setArmed(true)))}
    />
  );
}
