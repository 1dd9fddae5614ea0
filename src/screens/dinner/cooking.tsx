import { useEffect, useState } from 'react';
import { router, useRoute } from 'expo-router';
import { useNavigationState } from 'expo-router/react-navigation';
import { DishView } from '@/features/dinner/cooking/DishView';
import { DonePanel, Nothing } from '@/features/dinner/cooking/endings';
import type { DishHandlers } from '@/features/dinner/cooking/handlers';
import { Pinned } from '@/features/dinner/cooking/Pinned';
import type { CookingDish } from '@/features/dinner/cooking/records';
import { startStepTimer } from '@/features/dinner/cooking/stepTimers';
import { TimerCard } from '@/features/dinner/cooking/TimerCard';
import { useDishes } from '@/features/dinner/cooking/useDishes';
import { Chip, Chips } from '@/features/dinner/kit/buttons';
import { DinnerOverlays } from '@/features/dinner/kit/DinnerShell';
import { useGrown } from '@/features/dinner/kit/grown';
import { toast } from '@/features/dinner/kit/toast';
import { RecipeFlow } from '@/features/dinner/recipes/RecipeFlow';
import type { RecipeView } from '@/features/dinner/recipes/records';
import { useParams } from '@/foundation/ui/hooks/useParams';
import { PageNotLoaded } from '@/foundation/ui/NotLoaded';
import { Screen } from '@/foundation/ui/Screen';
import { useTheme } from '@/foundation/ui/theme';
import type { TimerRecord } from '@/kits/timers/records';
import { keepAwake } from '@/native/keepAwake';

const chipLabel = ({ title, step, steps }: CookingDish) =>
  `${title} · ${steps.length > 0 ? `step ${step + 1} of ${steps.length}` : 'cooking'}`;

/** Of several cooking screens, only the topmost is drawn: one beneath it would go on, and chime as well. */
export default function Cooking() {
  const { key, name } = useRoute();
  const isTopmost = useNavigationState(
    ({ routes }) => routes.findLast((route) => route.name === name)?.key === key,
  );
  return isTopmost ? <CookingScreen /> : null;
}

function CookingScreen() {
  useTheme();
  const { id } = useParams<'id'>();
  const grown = useGrown();
  const { dishes, error, change, plan, end } = useDishes();
  const [timerId, showTimer] = useState<TimerRecord['id'] | null>(null);
  const [view, setView] = useState<RecipeView | null>(null);
  /** What the done panel is about. It makes way for the next dish that the route asks for. */
  const [finished, setFinished] = useState<{ dish: CookingDish; noted: boolean } | null>(null);
  const [routeId, setRouteId] = useState(id);
  if (routeId !== id) {
    setRouteId(id);
    setFinished(null);
  }

  const dish = finished ? undefined : (dishes?.find((other) => other.id === id) ?? dishes?.[0]);
  function show(other: string) {
    setFinished(null);
    router.setParams({ id: other });
  }
  const cooking = !!dish;
  useEffect(() => (cooking ? keepAwake('orvo-cooking') : undefined), [cooking]);

  const h: DishHandlers | undefined = dish && {
    change: (what) => change(dish.id, what),
    plan: (step, minutes) => plan(dish.id, step, minutes),
    timer: (time, step) => showTimer(startStepTimer(dish, step, time)?.id ?? null),
    done: () => end(dish.id, 'done', () => setFinished({ dish, noted: false })),
    stop: () => end(dish.id, 'stopped', () => toast(`Stopped cooking ${dish.title}`)),
  };

  return (
    <Screen wide title="🍳 Cooking" top={dish && h && <Pinned dish={dish} h={h} onTimer={showTimer} />}>
      {dish && dishes && dishes.length > 1 && (
        <Chips>
          {dishes.map((other) => (
            <Chip
              key={other.id}
              label={chipLabel(other)}
              on={other === dish}
              onPress={() => show(other.id)}
            />
          ))}
        </Chips>
      )}
      {finished && (
        <DonePanel
          title={finished.dish.title}
          others={dishes ?? []}
          onMade={
            grown && !finished.noted ? () => setView({ kind: 'made', id: finished.dish.recipeId }) : undefined
          }
          onBackTo={show}
        />
      )}
      {dish && h && <DishView key={dish.id} dish={dish} h={h} />}
      {!finished && !dish && (dishes ? <Nothing /> : <PageNotLoaded error={error} />)}
      <RecipeFlow
        view={view}
        setView={setView}
        onChanged={() => setFinished((latest) => latest && { ...latest, noted: true })}
      />
      <TimerCard id={timerId} close={() => showTimer(null)} />
      <DinnerOverlays />
    </Screen>
  );
}
