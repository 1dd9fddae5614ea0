import { useRef } from 'react';
import { loadPeople } from '@/foundation/session/people';
import { useLoad } from '@/foundation/ui/hooks/useLoad';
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
  const { data, error, reload, edit } = useLoad(on ? 'meal-layers' : null, loadMeals, { once: true });
  // The list is written whole, so a tap builds on one that is still on its way.
  const sending = useRef<MealLayer[]>(null);

  async function setLayer(personId: string, meal: Meal, menu: string | undefined) {
    const before = sending.current ?? data?.layers ?? [];
    const layers = before.filter((layer) => layer.personId !== personId || layer.meal !== meal);
    if (menu) layers.push({ personId, menu, meal });
    sending.current = layers;
    try {
      await saveMealLayers(layers);
      // Nothing is being sent once a later list has been answered, and that one holds.
      if (sending.current) edit((meals) => ({ ...meals, layers }));
    } finally {
      if (sending.current === layers) sending.current = null;
    }
  }

  return { data, error, reload, setLayer };
}
