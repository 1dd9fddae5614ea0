import { useState } from 'react';
import { familyToday } from '@/foundation/clock/familyTime';
import { forThisTurn } from '@/foundation/server/saveQueue';
import { toggled } from '@/foundation/toggled';
import { NotLoaded } from '@/foundation/ui/NotLoaded';
import { P } from '@/foundation/ui/text';
import { Muted, PickRow } from '../../kit/blocks';
import { DBtn } from '../../kit/buttons';
import { qtyText } from '../../kit/lines';
import { Sheet, SheetHead } from '../../kit/Sheet';
import { orToast, toast } from '../../kit/toast';
import { markMade } from '../calls';
import type { Recipe } from '../records';
import type { FlowProps } from '../sheetProps';
import { useRecipe } from '../useRecipe';

const madeToday = (recipe?: Recipe) =>
  !!recipe?.history?.days.some(
    ({ day, made, recipeId }) => made && recipeId === recipe.id && day === familyToday(),
  );

/** Notes that the family made the recipe, and takes what it used out of the pantry. */
export function MadeIt({ id, close, onChanged }: FlowProps & { id: string }) {
  const { recipe, pantryUsed = [], error, fresh } = useRecipe(id, { once: true });
  const [turned, setTurned] = useState<string[]>([]);
  const noted = madeToday(recipe);
  const usedUp = pantryUsed.map((item) => item.id).filter((itemId) => turned.includes(itemId) === noted);
  const tracked = pantryUsed.length > 0;
  const nothingNew = noted && usedUp.length === 0;

  const save = () =>
    orToast(async () => {
      const inThisTurn = forThisTurn();
      // Another phone may have noted it since the sheet opened, which then asks only for what else is used up.
      if (!noted && madeToday((await fresh())?.recipe)) return setTurned([]);
      if (!nothingNew) {
        await inThisTurn(() => markMade(id, usedUp));
        toast(usedUp.length > 0 ? 'Pantry updated' : 'Logged — enjoy!');
      }
      close();
      onChanged();
    });

  return (
    <Sheet
      onClose={close}
      wideMax={620}
      footer={
        recipe && (
          <DBtn
            grow
            kind="primary"
            label={tracked && !nothingNew ? 'Update the pantry' : 'OK'}
            onPress={save}
          />
        )
      }
    >
      <SheetHead title={recipe ? `We made ${recipe.title}` : 'We made it'} onClose={close} />
      {!recipe && <NotLoaded error={error} />}
      {noted && <P bold>Already noted today</P>}
      {recipe && !tracked && (
        <Muted>None of the ingredients are tracked in the pantry, so nothing to take out.</Muted>
      )}
      {tracked && (
        <Muted small>
          Take one of each of these out of the pantry?{' '}
          {noted ? 'Tick what is used up.' : 'Untick anything that is not used up.'}
        </Muted>
      )}
      {pantryUsed.map((item) => (
        <PickRow
          key={item.id}
          on={usedUp.includes(item.id)}
          title={item.name}
          sub={`${qtyText(item.qty)} → ${qtyText(Math.max(0, item.qty - 1))}`}
          onPress={() => setTurned((ids) => toggled(ids, item.id))}
        />
      ))}
    </Sheet>
  );
}
