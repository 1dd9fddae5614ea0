import { dotted } from '@/foundation/words';
import { dishGroups, versionCount, withoutIdeas } from '../kit/dishes';
import { finds } from '../kit/finds';
import { mealsOf } from '../kit/meals';
import type { DinnerPlace } from '../places/records';
import type { DishGroup, Meal, RecipeSummary } from '../recipes/records';

const MOST_ROWS = 80;

interface PickRowData {
  id: string;
  name: string;
  sub: string;
  favorite: boolean;
  /** The dish's other versions. */
  others: RecipeSummary[];
}

/** The dishes that the search finds, those that are meant for the meal first. */
export function dishRows(recipes: RecipeSummary[], meal: Meal, search: string): PickRowData[] {
  const suits = ({ versions }: DishGroup) => versions.some((version) => mealsOf(version).includes(meal));
  return dishGroups(withoutIdeas(recipes))
    .filter(({ rep, versions }) =>
      finds(search, rep.title, ...versions.flatMap(({ title, tags }) => [title, ...tags])),
    )
    .sort((a, b) => Number(suits(b)) - Number(suits(a)))
    .slice(0, MOST_ROWS)
    .map(({ rep, versions }) => ({
      id: rep.id,
      name: rep.title,
      sub: dotted(rep.time, versionCount(versions.length)),
      favorite: versions.some(({ favorite }) => favorite),
      others: versions.slice(1),
    }));
}

export function placeRows(places: DinnerPlace[], search: string): PickRowData[] {
  return places
    .filter(({ name, tags, cuisine }) => finds(search, name, ...tags, cuisine))
    .slice(0, MOST_ROWS)
    .map(({ id, name, miles, cuisine, favorite }) => ({
      id,
      name,
      sub: dotted(miles != null && `${miles} mi`, cuisine),
      favorite,
      others: [],
    }));
}
