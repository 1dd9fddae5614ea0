import { useState } from 'react';
import { useKitchen } from '@/features/dinner/decide/calls';
import { Deciding } from '@/features/dinner/decide/Deciding';
import { DinnerShell } from '@/features/dinner/kit/DinnerShell';
import { useWide } from '@/features/dinner/kit/look';
import { Waiting } from '@/features/dinner/kit/Waiting';
import { usePantry } from '@/features/dinner/pantry/calls';
import { RecipeFlow } from '@/features/dinner/recipes/RecipeFlow';
import type { RecipeView } from '@/features/dinner/recipes/records';
import { ymdOk } from '@/foundation/clock/familyTime';
import { useParams } from '@/foundation/ui/hooks/useParams';
import { useTheme } from '@/foundation/ui/theme';

export default function Decide() {
  useTheme();
  const { plan } = useParams<'plan'>();
  const { wide } = useWide();
  const { data: kitchen, error, reload: reloadKitchen } = useKitchen();
  const pantry = usePantry();
  const [view, setView] = useState<RecipeView | null>(null);
  const reload = () => Promise.all([reloadKitchen(), pantry.reload()]);

  return (
    <DinnerShell scroll={!wide}>
      {kitchen ? (
        <Deciding
          kitchen={kitchen}
          pantryCount={pantry.data?.items.length ?? 0}
          planDay={plan && ymdOk(plan) ? plan : undefined}
          reload={reload}
          onRecipe={(id) => setView({ kind: 'detail', id })}
        />
      ) : (
        <Waiting error={error} text="Getting the kitchen ready…" />
      )}
      <RecipeFlow view={view} setView={setView} onChanged={reload} />
    </DinnerShell>
  );
}
