import { loadPeople } from '@/foundation/session/people';
import { useLoad } from '@/foundation/ui/hooks/useLoad';
import { useSaveQueue } from '@/foundation/ui/hooks/useSaveQueue';
import { loadSchoolCalendar, saveMealLayers } from '../../settings/calls';
import type { MealLayer } from '../../settings/records';
import type { Meal } from '../records';

async function loadMeals() {
  const { layers, menus } = await loadSchoolCalendar();
  const kids = (await loadPeople()).filter((person) => person.role === 'kid');
  return { layers, menus, kids };
}

/** Who eats which school meal. Nothing is read unless `on`. */
export function useMealLayers(on: boolean) {
  const { data: loaded, error, reload, edit } = useLoad(on ? 'meal-layers' : null, loadMeals);
  const { unsaved, enqueue } = useSaveQueue(loaded, loadMeals);
  const data = loaded && { ...loaded, ...unsaved };

  function setLayer(personId: string, meal: Meal, menu: string | undefined) {
    const others = (layers: MealLayer[]) =>
      layers.filter((layer) => layer.personId !== personId || layer.meal !== meal);
    const chosen = menu ? [{ personId, menu, meal }] : [];
    return enqueue(
      ({ layers }) => ({ layers: [...others(layers), ...chosen] }),
      async ({ layers = [] }) => {
        await saveMealLayers(layers);
        edit((meals) => ({ ...meals, layers }));
      },
    );
  }

  return { data, error, reload, setLayer };
}
