import { useState } from 'react';
import { DBtn } from './buttons';
import { asGrown } from './grown';

/** Deletes at the second press. */
export function DeleteBtn({ onDelete }: { onDelete: () => unknown }) {
  const [armed, setArmed] = useState(false);
  return (
    <DBtn
      label={armed ? 'Really delete?' : 'Delete'}
      onPress={asGrown(() => (armed ? onDelete() : setArmed(true)))}
    />
  );
}
