import { useState } from 'react';
import { PickRow } from '../kit/blocks';
import { DBtn } from '../kit/buttons';
import { Sheet, SheetHead } from '../kit/Sheet';
import { Plain } from '../kit/text';
import { shopFor } from '../shopping/shopFor';
import { recipesLine, type RecipeEntry } from './weekDays';

export function ShopWeek({ entries, onClose }: { entries: RecipeEntry[]; onClose: () => void }) {
  const [skipHave, setSkipHave] = useState(true);

  async function add() {
    const recipes = entries.map(({ recipe_id, servings }) => ({ id: recipe_id, servings }));
    if (await shopFor({ recipes, skipHave })) onClose();
  }

  return (
    <Sheet
      onClose={onClose}
      wideMax={620}
      footer={<DBtn label="Add everything to the list" kind="primary" grow onPress={add} />}
    >
      <SheetHead title="Shop for the week" onClose={onClose} />
      <Plain>{recipesLine(entries) || 'Nothing planned.'}</Plain>
      <PickRow title="Skip what we already have" on={skipHave} onPress={() => setSkipHave(!skipHave)} />
    </Sheet>
  );
}
