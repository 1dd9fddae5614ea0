import { DinnerShell } from '@/features/dinner/kit/DinnerShell';
import { Waiting } from '@/features/dinner/kit/Waiting';
import { usePantry } from '@/features/dinner/pantry/calls';
import { Shelves } from '@/features/dinner/pantry/Shelves';
import { useLast } from '@/foundation/ui/hooks/useLast';
import { useTheme } from '@/foundation/ui/theme';

export default function Pantry() {
  useTheme();
  const { data, error, reload } = usePantry();
  // A turn that begins or ends loads afresh, and must not close what is open.
  const pantry = useLast(data);
  return (
    <DinnerShell>
      {pantry ? <Shelves pantry={pantry} reload={reload} /> : <Waiting error={error} />}
    </DinnerShell>
  );
}
