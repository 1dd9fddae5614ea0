import { DinnerFrame } from '@/features/dinner/kit/DinnerShell';
import { Waiting } from '@/features/dinner/kit/Waiting';
import { useShopping } from '@/features/dinner/shopping/calls';
import { ShoppingPage } from '@/features/dinner/shopping/ShoppingPage';
import { useTheme } from '@/foundation/ui/theme';

export default function Shopping() {
  useTheme();
  const { data: list, error, edit, reload } = useShopping();
  return (
    <DinnerFrame>
      {list ? <ShoppingPage list={list} edit={edit} reload={reload} /> : <Waiting error={error} />}
    </DinnerFrame>
  );
}
