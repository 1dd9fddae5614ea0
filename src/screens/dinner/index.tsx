import { useState } from 'react';
import { useKitchen } from '@/features/dinner/decide/calls';
import { Deciding } from '@/features/dinner/decide/Deciding';
import { DinnerShell } from '@/features/dinner/kit/DinnerShell';
import { useGrown } from '@/features/dinner/kit/grown';
import { useWide } from '@/features/dinner/kit/look';
import { Waiting } from '@/features/dinner/kit/Waiting';
import { usePantry } from '@/features/dinner/pantry/calls';
import { RecipeFlow } from '@/features/dinner/recipes/RecipeFlow';
import type { RecipeView } from '@/features/dinner/recipes/records';
import { ymdOk } from '@/foundation/clock/familyTime';
import { useLast } from '@/foundation/ui/hooks/useLast';
import { useParams } from '@/foundation/ui/hooks/useParams';
import { useTheme } from '@/foundation/ui/theme';

export default function Decide() {
  useTheme();
  const { plan } = useParams<'plan'>();
  const { wide } = useWide();
  const grown = useGrown();
  const loaded = useKitchen();
  const pantry = usePantry();
  // The start or end of a turn reloads the data. Keep the old data so that the game doesn't end.
  const kitchen = useLast(loaded.data);
  const pantryCount = useLast(pantry.data)?.items.length ?? 0;
  const [view, setView] = useState<RecipeView | null>(null);
  const reload = () => Promise.all([loaded.reload(), pantry.reload()]);

  return (
    <DinnerShell scroll={!wide}>
      {kitchen ? (
        <Deciding
          kitchen={kitchen}
          pantryCount={pantryCount}
          planDay={plan && ymdOk(plan) ? plan : undefined}
          reload={reload}
          onRecipe={(id) => setView({ kind: 'detail', id })}
        />
      ) : (
        <Waiting error={loaded.error} text="Getting the kitchen ready…" />
      )}
      <RecipeFlow view={view} setView={setView} grown={grown} onChanged={reload} />
    </DinnerShell>
  );
}
