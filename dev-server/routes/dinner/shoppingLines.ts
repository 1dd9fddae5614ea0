import {
  ADDED_BY_HAND,
  type KeptItem,
  type ShoppingItem,
  type ShoppingList,
  type ShoppingRecipe,
} from '@/features/dinner/shopping/records';
import { sumOf } from '@/foundation/sum';
import { Bin } from '../../core/bin';
import type { Household } from '../../core/household';
import { newId } from '../../core/ids';
import { perHousehold } from '../../core/state';
import { DAD, MOM, NORA } from '../../demo';
import { aisleOf, AISLES } from './aisles';
import { foodKey, readIngredient, readTyped, type Ingredient } from './ingredients';

/** One time that a recipe was put on the list. Its lines share this record. */
interface Helping {
  recipeId: string;
  title: string;
  mult: number;
}

export interface Line extends Ingredient {
  id: string;
  note: string;
  checked: boolean;
  /** The person who added it, or the kitchen screen. */
  by: string | undefined;
  helping?: Helping;
}

export function newLine(text: string, by: string | undefined, helping?: Helping): Line {
  const { qty, unit, name } = helping ? readIngredient(text) : readTyped(text);
  const scaled = qty === null ? null : qty * (helping?.mult ?? 1);
  return { id: newId('line'), name, qty: scaled, unit, note: '', checked: false, by, helping };
}

const sampleLines = (): Line[] => [
  newLine('6 bananas', NORA.id),
  newLine('2 lb grapes', MOM.id),
  newLine('1 bunch cilantro', DAD.id),
  newLine('milk', MOM.id),
  { ...newLine('1 jar peanut butter', DAD.id), note: 'Crunchy' },
  newLine('paper towels', DAD.id),
  { ...newLine('tea', MOM.id), checked: true },
];

export const linesOf = perHousehold((household) => new Bin(household.isDemo ? sampleLines() : []));

const distinct = <Value>(values: Value[]) => [...new Set(values)];
const helpingsIn = (lines: Line[]) => distinct(lines.flatMap(({ helping }) => helping ?? []));
const titlesIn = (lines: Line[]) => distinct(helpingsIn(lines).map(({ title }) => title)).join(', ');

type Merged = [Line, ...Line[]];

/** Lines that name the same thing are shown as one, in the cart and out of it. */
export function merged(lines: Line[]): Merged[] {
  const things = new Map<string, Merged>();
  for (const line of lines) {
    const key = `${line.checked} ${foodKey(line.name)}`;
    const same = things.get(key);
    if (same) same.push(line);
    else things.set(key, [line]);
  }
  return [...things.values()];
}

/** One sum for each unit. */
export function amountsIn(lines: Line[]): Omit<Ingredient, 'name'>[] {
  const sums = new Map<string, number>();
  for (const { qty, unit } of lines) if (qty !== null) sums.set(unit, (sums.get(unit) ?? 0) + qty);
  return [...sums].map(([unit, qty]) => ({ qty, unit }));
}

function shownLine(lines: Merged, viewer: string | undefined): ShoppingItem {
  const [{ id, name, unit, checked }] = lines;
  const amounts = amountsIn(lines);
  const several = amounts.length > 1;
  return {
    id,
    ids: lines.length > 1 ? lines.map((line) => line.id) : undefined,
    name,
    key: name.toLowerCase(),
    ...(several ? { parts: amounts } : (amounts[0] ?? (unit && { unit }))),
    note: distinct(lines.map(({ note }) => note).filter(Boolean)).join('; ') || undefined,
    sources: titlesIn(lines) || undefined,
    recipes: distinct(helpingsIn(lines).map(({ recipeId }) => recipeId)),
    checked,
    mine: lines.every(({ by }) => by === viewer),
    aisle: aisleOf(name).name,
  };
}

export const isFor = (recipeId: unknown) => (line: Line) => line.helping?.recipeId === recipeId;

/** How a recipe stands on the list: the shown lines that serve it, and those of them that stay without it. */
export function shareOf(live: Line[], recipeId: string): { things: Merged[]; shared: KeptItem[] } {
  const things = merged(live).filter((lines) => lines.some(isFor(recipeId)));
  const shared = things.flatMap((lines) => {
    const others = lines.filter((line) => !isFor(recipeId)(line));
    return others.length > 0 ? { name: lines[0].name, also: titlesIn(others) || ADDED_BY_HAND } : [];
  });
  return { things, shared };
}

function recipesIn(live: Line[], viewer: string | undefined): ShoppingRecipe[] {
  return distinct(helpingsIn(live).map(({ recipeId }) => recipeId)).map((recipeId) => {
    const own = live.filter(isFor(recipeId));
    const { things, shared } = shareOf(live, recipeId);
    const mult = sumOf(helpingsIn(own), (helping) => helping.mult);
    return {
      key: recipeId,
      recipeId,
      title: titlesIn(own),
      mult: Number(mult.toFixed(2)),
      items: things.length,
      inCart: things.filter(([first]) => first.checked).length,
      mine: own.every(({ by }) => by === viewer),
      shared,
    };
  });
}

export function shoppingList(household: Household, viewer?: string): ShoppingList {
  const { live } = linesOf(household);
  const items = merged(live).map((lines) => shownLine(lines, viewer));
  const open = items.filter(({ checked }) => !checked);
  const groups = AISLES.map(({ name }) => ({
    aisle: name,
    items: open.filter(({ aisle }) => aisle === name),
  }));
  return {
    open: open.length,
    groups: groups.filter((group) => group.items.length > 0),
    done: items.filter(({ checked }) => checked),
    recipes: recipesIn(live, viewer),
  };
}
