import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLoad } from '@/foundation/ui/hooks/useLoad';
import { NotLoaded } from '@/foundation/ui/NotLoaded';
import { dotted, plural } from '@/foundation/words';
import { Grid, PickRow } from '../kit/blocks';
import { DBtn } from '../kit/buttons';
import { dishGroups, versionCount, withoutIdeas } from '../kit/dishes';
import { finds } from '../kit/finds';
import { SearchBox } from '../kit/inputs';
import { Sheet, SheetHead } from '../kit/Sheet';
import { VersionChips } from '../kit/VersionChips';
import { loadRecipes } from '../recipes/calls';
import type { DishGroup } from '../recipes/records';
import { shopFor } from './shopFor';

interface DishProps {
  dish: DishGroup;
  chosenIds: string[];
  onChange: (ids: string[]) => void;
}

/** At most one version of a dish is chosen. */
function Dish({ dish: { rep, versions }, chosenIds, onChange }: DishProps) {
  const chosen = versions.find(({ id }) => chosenIds.includes(id));
  const otherDishes = chosenIds.filter((id) => id !== chosen?.id);
  const { title, ingredientNames } = chosen ?? rep;
  const sub = dotted(
    title !== rep.title && title,
    versionCount(versions.length),
    `${ingredientNames.length} ingredients`,
  );
  const choose = (id: string) => onChange([...otherDishes, id]);
  return (
    <View style={s.dish}>
      <PickRow
        title={rep.title}
        sub={sub}
        on={!!chosen}
        onPress={() => (chosen ? onChange(otherDishes) : choose(rep.id))}
      />
      {chosen && <VersionChips versions={versions} chosenId={chosen.id} onChoose={choose} />}
    </View>
  );
}

export function RecipePicker({ onClose, onDone }: { onClose: () => void; onDone: () => unknown }) {
  const { data: recipes, error } = useLoad('recipes', loadRecipes, { once: true, forEveryone: true });
  const [recipeIds, setRecipeIds] = useState<string[]>([]);
  const [skipHave, setSkipHave] = useState(true);
  const [search, setSearch] = useState('');
  const dishes = dishGroups(withoutIdeas(recipes ?? []), ({ title, tags }) => finds(search, title, ...tags));

  async function add() {
    if (await shopFor({ recipeIds, skipHave })) await onDone();
  }

  const label =
    recipeIds.length > 0 ? `Add ${plural(recipeIds.length, 'recipe')} to the list` : 'Add to list';
  return (
    <Sheet
      onClose={onClose}
      footer={<DBtn label={label} kind="primary" grow disabled={recipeIds.length === 0} onPress={add} />}
    >
      <SheetHead title="Add recipes to the list" onClose={onClose} />
      <SearchBox inputMode="search" placeholder="Search recipes" value={search} onChangeText={setSearch} />
      <PickRow
        title="Skip what we already have"
        sub="Uses the pantry and the “always have” staples"
        on={skipHave}
        onPress={() => setSkipHave(!skipHave)}
      />
      {!recipes && <NotLoaded error={error} />}
      <Grid>
        {dishes.map((dish) => (
          <Dish key={dish.rep.id} dish={dish} chosenIds={recipeIds} onChange={setRecipeIds} />
        ))}
      </Grid>
    </Sheet>
  );
}

const s = StyleSheet.create({ dish: { gap: 6 } });
