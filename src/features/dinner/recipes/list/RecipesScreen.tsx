import { useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAnswered } from '@/foundation/ui/hooks/useAnswered';
import { useFields } from '@/foundation/ui/hooks/useFields';
import { useParams } from '@/foundation/ui/hooks/useParams';
import { useStable } from '@/foundation/ui/hooks/useStable';
import { LongScroll } from '@/foundation/ui/LongScroll';
import { NotLoaded } from '@/foundation/ui/NotLoaded';
import { Settling } from '@/foundation/ui/Settling';
import { useTheme } from '@/foundation/ui/theme';
import { useAfterStarters } from '@/kits/starter/calls';
import { StarterRemove } from '@/kits/starter/StarterRemove';
import { Empty, Grid, Muted } from '../../kit/blocks';
import { DinnerFrame, useColumn } from '../../kit/DinnerShell';
import { dishCount, dishGroups } from '../../kit/dishes';
import { useGrown } from '../../kit/grown';
import { inRows } from '../../kit/inRows';
import { useWide } from '../../kit/look';
import { isMeal } from '../../kit/meals';
import { orToast } from '../../kit/toast';
import { usePantry } from '../../pantry/calls';
import { setFavorite, useRecipes } from '../calls';
import { RecipeChanges } from '../changes/RecipeChanges';
import { RecipeFlow } from '../RecipeFlow';
import type { DishGroup, RecipeSummary, RecipeView } from '../records';
import { useSharedRecipes } from '../sharing/calls';
import { SharedWithYou } from '../sharing/SharedWithYou';
import { FilterBar } from './FilterBar';
import { ALL, factsLine, match, type Wanted } from './filters';
import { Heading } from './Heading';
import { QuickAdd } from './QuickAdd';
import { RecipeCard } from './RecipeCard';

const LEAST_ROW_HEIGHT = 90;

/** The Recipes tab, with `start` open above it. */
export function RecipesScreen({ start }: { start?: RecipeView }) {
  useTheme();
  const { add, meal } = useParams<'add' | 'meal'>();
  const grown = useGrown();
  const column = useColumn();
  const { wide } = useWide();
  const list = useAfterStarters(useRecipes());
  const pantry = usePantry();
  const shared = useSharedRecipes();
  const shares = shared.data?.shares ?? [];
  // What other families have shared stands above the recipes, and would push them down if it came after them.
  const recipes = useAnswered(shared) ? list.data?.recipes : undefined;
  const keepsPantry = !!pantry.data?.items.length;

  const [view, setView] = useState<RecipeView | null>(start ?? (add ? { kind: 'form' } : null));
  const [changesOpen, setChangesOpen] = useState(false);
  const { draft: wanted, change: changeWanted } = useFields<Wanted>({
    search: '',
    filter: ALL,
    meal: isMeal(meal) ? meal : null,
  });
  const all = useMemo(() => dishGroups(recipes ?? []), [recipes]);
  const shown = useMemo(
    () => all.filter(({ versions }) => versions.some((recipe) => match(recipe, wanted))),
    [all, wanted],
  );

  const reload = useStable(() => Promise.all([list.reload(), pantry.reload()]));
  const shareAnswered = (saved: boolean) => Promise.all([shared.reload(), saved && reload()]);
  const open = useStable(({ id }: RecipeSummary) => setView({ kind: 'detail', id }));
  const star = useStable(({ id }: RecipeSummary, on: boolean) =>
    orToast(() => setFavorite(id, on).then(reload)),
  );

  function card({ rep, versions }: DishGroup) {
    const found = versions.find((version) => match(version, wanted));
    const facts = factsLine(rep, found === rep ? undefined : found?.title, keepsPantry);
    return <RecipeCard key={rep.id} recipe={rep} facts={facts} onOpen={open} onStar={star} />;
  }

  const head = (
    <View style={s.head}>
      <Heading grown={grown} onAdd={() => setView({ kind: 'form' })} onChanges={() => setChangesOpen(true)} />
      <StarterRemove area="recipes" onChanged={reload} />
      <SharedWithYou shares={shares} onAnswered={shareAnswered} />
      {recipes && grown && <QuickAdd onChanged={reload} />}
      {recipes && <FilterBar wanted={wanted} onChange={changeWanted} keepsPantry={keepsPantry} />}
      {!recipes && <NotLoaded error={list.error} />}
      {all.length > 0 && (
        <Muted small>
          {(shown.length < all.length ? `${shown.length} of ` : '') + dishCount(all.length)}
        </Muted>
      )}
    </View>
  );
  return (
    <DinnerFrame>
      <Settling movedBy={[shares.length]} style={s.page}>
        <LongScroll
          contentContainerStyle={column}
          head={head}
          leastHeight={LEAST_ROW_HEIGHT}
          rows={inRows(shown, wide ? 2 : 1, ({ rep }) => rep.id)}
          drawRow={({ cards }) => (
            <View style={s.row}>
              <Grid>{cards.map(card)}</Grid>
            </View>
          )}
          foot={
            recipes &&
            shown.length === 0 && (
              <NoDishes any={all.length > 0} search={wanted.search.trim()} grown={grown} />
            )
          }
        />
      </Settling>
      <RecipeFlow view={view} setView={setView} onChanged={reload} />
      {changesOpen && <RecipeChanges close={() => setChangesOpen(false)} onChanged={reload} />}
    </DinnerFrame>
  );
}

function NoDishes({ any, search, grown }: { any: boolean; search: string; grown: boolean }) {
  const noMatch = search ? `No recipe matches “${search}”.` : 'Nothing matches.';
  const noneYet = grown
    ? 'No recipes yet. Tap “+ Add recipe” — you can paste a link from any recipe website.'
    : 'No recipes yet.';
  return <Empty text={any ? noMatch : noneYet} />;
}

const s = StyleSheet.create({
  page: { flex: 1 },
  head: { gap: 12 },
  row: { paddingTop: 10 },
});
