import type { Sample } from './sample';

/** What a new family begins with. */
export const STARTERS: Sample[] = [
  {
    id: 'starter-pasta',
    title: 'Pasta with tomato sauce',
    foods: '🍝 🍅 🌿',
    time: '25 min',
    servings: '4',
    tags: ['quick'],
    ingredients: ['12 oz spaghetti', '2 cans diced tomatoes', '2 cloves garlic', '2 tbsp olive oil'],
    steps: [
      'Simmer the tomatoes with the garlic and oil for 15 minutes.',
      'Boil the spaghetti 9 minutes, and toss it in the sauce.',
    ],
  },
  {
    id: 'starter-chicken',
    title: 'Baked chicken and rice',
    foods: '🍗 🍚 🥕',
    time: '1 h',
    servings: '4',
    tags: ['one pan'],
    ingredients: ['1 ½ cups rice', '3 cups water', '2 lb chicken thighs', 'salt'],
    steps: [
      'Put the rice and water in a dish, with the salted chicken on top.',
      'Cover and bake at 375°F for 50 minutes.',
    ],
  },
  {
    id: 'starter-eggs',
    title: 'Scrambled eggs on toast',
    foods: '🍳 🍞 🧈',
    time: '10 min',
    servings: '2',
    tags: ['quick'],
    meals: ['breakfast'],
    ingredients: ['4 eggs', '1 tbsp butter', '2 slices bread'],
    steps: ['Stir the eggs in the butter over a low heat for 3 minutes.', 'Spoon onto the toasted bread.'],
  },
];

/** Waits in the demo for the family to save it. */
export const FROM_GRANDMA: Sample = {
  id: 'apple-crumble',
  title: 'Apple crumble',
  foods: '🥧 🍎 🍨',
  time: '1 h',
  servings: '6',
  tags: ['baking'],
  meals: ['snack'],
  notes: 'Theo asked for this one. Use the tart apples!',
  ingredients: ['6 apples', '1 tsp cinnamon', '1 cup flour', '1 cup oats', '¾ cup sugar', '1 stick butter'],
  steps: [
    'Slice the apples into a dish and dust them with the cinnamon.',
    'Rub the rest into crumbs and scatter them on top.',
    'Bake at 350°F for 45 minutes.',
  ],
};
