import { DinnerShell } from '@/features/dinner/kit/DinnerShell';
import { Waiting } from '@/features/dinner/kit/Waiting';
import { usePantry } from '@/features/dinner/pantry/calls';
import { Shelves } from '@/features/dinner/pantry/Shelves';
import { useLast } from '@/foundation/ui/hooks/useLast';
import { useTheme } from '@/foundation/ui/theme';

export default function Pantry() {
  useTheme();
  const { data, error, reload } = usePantry();
  // The start or end of a turn reloads the data. Keep the old data so that open sheets stay open.
  const pantry = useLast(data);
  return (
    <DinnerShell>
      {pantry ? <Shelves pantry={pantry} reload={reload} /> : <Waiting error={error} />}
    </DinnerShell>
  );
}
