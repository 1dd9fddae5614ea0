import { useState } from 'react';
import { toggled } from '@/foundation/toggled';
import { NotLoaded } from '@/foundation/ui/NotLoaded';
import { Muted, PickRow } from '../../kit/blocks';
import { DBtn } from '../../kit/buttons';
import { Sheet, SheetHead } from '../../kit/Sheet';
import { roundTo } from '../../kit/amounts/amounts';
import { orToast, toast } from '../../kit/toast';
import { markMade } from '../calls';
import type { FlowProps } from '../sheetProps';
import { useRecipe } from '../useRecipe';

/** Notes that the family made the recipe, and takes what it used out of the pantry. */
export function MadeIt({ id, close, onChanged }: FlowProps & { id: string }) {
  const { recipe, pantryUsed = [], error } = useRecipe(id);
  const [kept, setKept] = useState<string[]>([]);
  const usedUp = pantryUsed.map((item) => item.id).filter((itemId) => !kept.includes(itemId));
  const tracked = pantryUsed.length > 0;

  const save = () =>
    orToast(async () => {
      await markMade(id, usedUp);
      close();
      toast(usedUp.length > 0 ? 'Pantry updated' : 'Logged — enjoy!');
      onChanged();
    });

  return (
    <Sheet
      onClose={close}
      wideMax={620}
      footer={
        recipe && <DBtn grow kind="primary" label={tracked ? 'Update the pantry' : 'OK'} onPress={save} />
      }
    >
      <SheetHead title={recipe ? `We made ${recipe.title}` : 'We made it'} onClose={close} />
      {!recipe && <NotLoaded error={error} />}
      {recipe && !tracked && (
        <Muted>None of the ingredients are tracked in the pantry, so nothing to take out.</Muted>
      )}
      {tracked && (
        <Muted small>Take one of each of these out of the pantry? Untick anything that is not used up.</Muted>
      )}
      {pantryUsed.map((item) => (
        <PickRow
          key={item.id}
          on={usedUp.includes(item.id)}
          title={item.name}
          sub={`${item.qty} → ${roundTo(3, Math.max(0, item.qty - 1))}`}
          onPress={() => setKept((ids) => toggled(ids, item.id))}
        />
      ))}
    </Sheet>
  );
}
