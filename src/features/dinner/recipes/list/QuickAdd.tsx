import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAction } from '@/foundation/ui/hooks/useAction';
import { useEntry } from '@/foundation/ui/hooks/useEntry';
import { useNarrow } from '@/foundation/ui/hooks/useWidth';
import { P } from '@/foundation/ui/text';
import { Boxed } from '../../kit/blocks';
import { DBtn } from '../../kit/buttons';
import { asGrown } from '../../kit/grown';
import { Field, FieldLabel } from '../../kit/inputs';
import { MealChips } from '../../kit/MealChips';
import { orToast } from '../../kit/toast';
import { deleteRecipe, quickAdd } from '../calls';
import type { Meal, QuickAdded } from '../records';

const MOST_ROWS = 30;

/** Adds a dish by its name alone. */
export function QuickAdd({ onChanged }: { onChanged?: () => unknown }) {
  const [meals, setMeals] = useState<Meal[]>(['dinner']);
  const [added, setAdded] = useState<QuickAdded[]>([]);
  const { error, note, setNote, run } = useAction();
  const { box, typed, setTyped, send } = useEntry((name) => run(() => add(name)));
  const [inUse, setInUse] = useState(false);
  // On a phone the meals wait until the box is used, or they would push the recipes out of sight.
  const showsMeals = !useNarrow() || inUse;

  async function add(name: string) {
    const dish = await quickAdd(name, meals);
    if (dish.already) return setNote(`Already there: ${dish.title}`);
    setAdded((rows) => [dish, ...rows].slice(0, MOST_ROWS));
    onChanged?.();
  }

  const undo = (id: string) =>
    orToast(async () => {
      await deleteRecipe(id);
      setAdded((rows) => rows.filter((row) => row.id !== id));
      onChanged?.();
    });

  return (
    <Boxed>
      <FieldLabel label="Quick add" hint="a dish name now, the recipe later" />
      <View style={s.row}>
        <Field
          ref={box}
          aria-label="Dish name"
          placeholder="Tacos, Grandma’s soup…"
          maxLength={200}
          returnKeyType="done"
          submitBehavior="submit"
          value={typed}
          onFocus={() => setInUse(true)}
          onChangeText={setTyped}
          onSubmitEditing={asGrown(send)}
        />
        <DBtn rapid kind="primary" label="Add" disabled={!typed.trim()} onPress={asGrown(send)} />
      </View>
      {showsMeals && <MealChips value={meals} onChange={setMeals} />}
      {!!(error || note) && (
        <P bold role="status" aria-live="polite">
          {error || note}
        </P>
      )}
      {added.map(({ id, title }) => (
        <View key={id} style={s.row}>
          <P numberOfLines={1} style={s.title}>
            ✓ {title}
          </P>
          <DBtn grown size="small" label="Undo" spoken={`Undo ${title}`} onPress={() => undo(id)} />
        </View>
      ))}
    </Boxed>
  );
}

const s = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  title: { flex: 1 },
});
