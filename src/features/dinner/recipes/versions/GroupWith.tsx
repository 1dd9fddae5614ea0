import { useState } from 'react';
import { useAction } from '@/foundation/ui/hooks/useAction';
import { NotLoaded } from '@/foundation/ui/NotLoaded';
import { Muted, PickRow } from '../../kit/blocks';
import { dishesOf, dishOf, versionCount } from '../../kit/dishes';
import { finds } from '../../kit/finds';
import { SearchBox } from '../../kit/inputs';
import { Sheet, SheetHead } from '../../kit/Sheet';
import { orToast } from '../../kit/toast';
import { makeVersionOf, useRecipes } from '../calls';
import { changedToast } from '../changes/changedToast';
import type { RecipeSummary } from '../records';
import type { FlowProps } from '../sheetProps';

const MOST_ROWS = 60;

function otherDishes(recipes: RecipeSummary[], id: string, search: string): RecipeSummary[] {
  const own = recipes.find((recipe) => recipe.id === id);
  return dishesOf(recipes)
    .filter((dish) => !own || dishOf(dish) !== dishOf(own))
    .filter(({ title }) => finds(search, title))
    .slice(0, MOST_ROWS);
}

/** Makes the recipe another version of a dish that the family has. */
export function GroupWith({ id, close, moveTo, onChanged, showUndone }: FlowProps & { id: string }) {
  const { data, error } = useRecipes();
  const [search, setSearch] = useState('');
  const { busy, run } = useAction();

  async function join(dish: RecipeSummary) {
    const { changeId } = await makeVersionOf(id, dish.id);
    changedToast(`Now a version of ${dish.title}`, changeId, () => showUndone(id));
    onChanged();
    moveTo({ kind: 'detail', id });
  }

  return (
    <Sheet onClose={close} wideMax={620}>
      <SheetHead title="Same dish as…" onClose={close} />
      <Muted>
        Pick the recipe this one is another version of (three lasagnas → one Lasagna on the wheel).
      </Muted>
      <SearchBox placeholder="Search recipes" inputMode="search" value={search} onChangeText={setSearch} />
      {!data && <NotLoaded error={error} />}
      {otherDishes(data?.recipes ?? [], id, search).map((dish) => (
        <PickRow
          key={dish.id}
          title={dish.title}
          sub={versionCount(dish.versions)}
          disabled={busy}
          onPress={() => run(() => orToast(() => join(dish)))}
        />
      ))}
    </Sheet>
  );
}
