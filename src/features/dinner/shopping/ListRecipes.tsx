import { useState } from 'react';
import { Text, View } from 'react-native';
import { legible, themed } from '@/foundation/ui/theme';
import { Muted, SectionTitle } from '../kit/blocks';
import { Chips, DBtn } from '../kit/buttons';
import { dinnerPalette } from '../kit/look';
import { Sheet, SheetHead } from '../kit/Sheet';
import { Tap } from '../kit/Tap';
import { Bold, Plain } from '../kit/text';
import { orToast, toast } from '../kit/toast';
import { removeRecipe, undoRemoveRecipe } from './calls';
import type { ShoppingRecipe } from './records';
import { recipeCount, recipeName, removedText, removeLines } from './words';

interface PillProps {
  recipe: ShoppingRecipe;
  on: boolean;
  onPress: () => void;
  onRemove: () => void;
}

function RecipePill({ recipe, on, onPress, onRemove }: PillProps) {
  const [name, count] = [recipeName(recipe), recipeCount(recipe)];
  return (
    <View style={[s.pill, on && s.lit]}>
      <Tap
        label={`${on ? 'Show everything' : 'Show only'} ${name}, ${count}`}
        onPress={onPress}
        style={s.show}
      >
        <Text style={s.words}>
          <Bold>{name}</Bold> <Text style={s.count}>· {count}</Text>
        </Text>
      </Tap>
      <Tap grown={!recipe.mine} label={`Remove ${name} from the list`} onPress={onRemove} style={s.remove}>
        <Text style={s.removeLabel}>Remove</Text>
      </Tap>
    </View>
  );
}

function RemoveSheet({
  recipe,
  onRemove,
  onClose,
}: {
  recipe: ShoppingRecipe;
  onRemove: () => unknown;
  onClose: () => void;
}) {
  const footer = (
    <>
      <DBtn label={`Remove ${recipe.title}`} kind="primary" grow onPress={onRemove} />
      <DBtn label="Cancel" onPress={onClose} />
    </>
  );
  return (
    <Sheet onClose={onClose} wideMax={620} footer={footer}>
      <SheetHead title={`Remove ${recipeName(recipe)}?`} onClose={onClose} />
      {removeLines(recipe).map((line) => (
        <Plain key={line}>{line}</Plain>
      ))}
      <Muted small>You can Undo it right after.</Muted>
    </Sheet>
  );
}

interface Props {
  recipes: ShoppingRecipe[];
  /** The recipe whose lines alone are shown. */
  selected: ShoppingRecipe | undefined;
  onSelect: (key: string | undefined) => void;
  reload: () => Promise<void>;
}

export function ListRecipes({ recipes, selected, onSelect, reload }: Props) {
  const [removing, setRemoving] = useState<ShoppingRecipe>();
  const close = () => setRemoving(undefined);

  async function remove(recipe: ShoppingRecipe) {
    close();
    const removal = await removeRecipe(recipe);
    if (recipe.key === selected?.key) onSelect(undefined);
    toast(removedText(recipe, removal), () => undoRemoveRecipe(removal));
    await reload();
  }

  return (
    <View style={s.section}>
      <SectionTitle>🍽️ Recipes on this list</SectionTitle>
      <Chips>
        {recipes.map((recipe) => (
          <RecipePill
            key={recipe.key}
            recipe={recipe}
            on={recipe === selected}
            onPress={() => onSelect(recipe === selected ? undefined : recipe.key)}
            onRemove={() => setRemoving(recipe)}
          />
        ))}
      </Chips>
      {selected && <Muted small>Showing only {recipeName(selected)}. Tap it again to see everything.</Muted>}
      {removing && (
        <RemoveSheet recipe={removing} onClose={close} onRemove={() => orToast(() => remove(removing))} />
      )}
    </View>
  );
}

const s = themed(() => {
  const p = dinnerPalette();
  return {
    section: { gap: 8 },
    pill: {
      flexDirection: 'row',
      maxWidth: '100%',
      borderWidth: 1.5,
      borderRadius: 22,
      borderColor: p.line,
      backgroundColor: p.card,
    },
    lit: { borderColor: p.tomato, backgroundColor: p.tomatoSoft },
    show: {
      flexShrink: 1,
      minHeight: 40,
      justifyContent: 'center',
      paddingHorizontal: 14,
      paddingVertical: 4,
    },
    words: { fontSize: 14, color: p.ink },
    count: { color: p.muted },
    remove: { justifyContent: 'center', paddingHorizontal: 12, borderLeftWidth: 1, borderLeftColor: p.line },
    removeLabel: { fontSize: 14, fontWeight: '700', color: legible(p.tomatoD) },
  };
});
