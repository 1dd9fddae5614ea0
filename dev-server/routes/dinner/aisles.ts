/*
 * Sorts foods into the aisles of a store by their names. The lists below are split into one lookup
 * table from food to aisle, and `aisleOf` tries the words of a name against it, starting from the
 * end. Both sides go through `foodKey`, so a name and a listed food are compared in the same form.
 */
import { foodKey } from './ingredients';

interface Aisle {
  name: string;
  /** Where what was bought there is put away. */
  keptIn: string;
  /**
   * Separated by commas, and a line break after a comma is fine. A food listed in two aisles ends
   * up in the later one.
   */
  foods: string;
}

/**
 * Both the last aisle in the list and the answer for an unknown food, so the two are one object.
 */
const OTHER: Aisle = { name: 'Other', keptIn: 'Other', foods: '' };

/** In the order of a walk through the store. */
export const AISLES: Aisle[] = [
  {
    name: 'Produce',
    keptIn: 'Fridge',
    foods: `apple, asparagus, avocado, banana, basil, bell pepper, berry, blueberry, broccoli, cabbage, carrot,
      cauliflower, celery, cilantro, corn, cucumber, dill, garlic, ginger, grape, green bean, kale, leek, lemon,
      lettuce, lime, mango, mint, mushroom, onion, orange, parsley, peach, pear, potato, red pepper, romaine,
      scallion, spinach, squash, strawberry, tomato, zucchini`,
  },
  {
    name: 'Bakery',
    keptIn: 'Pantry',
    foods: 'bagel, baguette, bread, bun, muffin, naan, pita, roll, tortilla',
  },
  {
    name: 'Meat & fish',
    keptIn: 'Fridge',
    foods: 'bacon, beef, chicken, cod, fish, ham, lamb, pork, salmon, sausage, shrimp, steak, turkey',
  },
  {
    name: 'Dairy & eggs',
    keptIn: 'Fridge',
    foods: `butter, buttermilk, cheddar, cheese, cream, egg, feta, milk, mozzarella, parmesan, ricotta, tofu,
      yogurt`,
  },
  {
    name: 'Pantry',
    keptIn: 'Pantry',
    foods: `bean, breadcrumb, broth, cereal, chickpea, chip, chocolate, coconut milk, coffee, cornstarch,
      cracker, crushed tomato, diced tomato, flour, granola, honey, jam, juice, ketchup, lentil, macaroni,
      mayonnaise, mustard, noodle, nut, oat, oil, pasta, paste, peanut butter, raisin, rice, salsa, sauce,
      spaghetti, stock, sugar, syrup, tea, tuna, vinegar, yeast`,
  },
  {
    name: 'Spices',
    keptIn: 'Spices',
    foods: `baking soda, bay leaf, cinnamon, cumin, extract, nutmeg, oregano, paprika, pepper, powder, salt,
      seasoning, thyme, turmeric, vanilla`,
  },
  { name: 'Frozen', keptIn: 'Freezer', foods: 'fish stick, fry, ice cream, pea' },
  {
    name: 'Household',
    keptIn: 'Other',
    foods: 'battery, detergent, foil, napkin, paper, soap, sponge, toothpaste, towel',
  },
  OTHER,
];

const AISLE_OF_FOOD = new Map(
  AISLES.flatMap((aisle) => aisle.foods.split(/,\s+/).map((food) => [foodKey(food), aisle] as const)),
);

/** The last words say what a thing is: chicken broth is a broth, and peanut butter no butter. */
export function aisleOf(name: string): Aisle {
  const words = foodKey(name).split(/[^a-z]+/);
  // After each word comes the pair that ends with it, so a pair is tried before its last word.
  // “Bell pepper” gives bell, bell, pepper, bell pepper: searched from the end, the pair is found
  // in Produce before pepper alone can lead to Spices. In the same way ice cream is Frozen and not
  // Dairy. The first word has none before it, so it stands twice.
  const phrases = words.flatMap((word, i) => [word, words.slice(Math.max(0, i - 1), i + 1).join(' ')]);
  // Splitting can leave empty pieces, which are skipped.
  const known = phrases.findLast((phrase) => phrase && AISLE_OF_FOOD.has(phrase));
  return (known && AISLE_OF_FOOD.get(known)) || OTHER;
}
