import { DinnerFrame } from '@/features/dinner/kit/DinnerShell';
import { Waiting } from '@/features/dinner/kit/Waiting';
import { useShopping } from '@/features/dinner/shopping/calls';
import { ShoppingPage } from '@/features/dinner/shopping/ShoppingPage';
import { useLast } from '@/foundation/ui/hooks/useLast';
import { useTheme } from '@/foundation/ui/theme';

export default function Shopping() {
  useTheme();
  const { data, error, edit, reload } = useShopping();
  // The start or end of a turn reloads the data. Keep the old data so that open sheets stay open.
  const list = useLast(data);
  return (
    <DinnerFrame>
      {list ? <ShoppingPage list={list} edit={edit} reload={reload} /> : <Waiting error={error} />}
    </DinnerFrame>
  );
}
