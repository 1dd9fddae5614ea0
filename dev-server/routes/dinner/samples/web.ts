import type { FindResult } from '@/features/dinner/find/records';
import type { ImportedRecipe } from '@/features/dinner/recipes/records';
import type { Sample } from './sample';

interface WebPage {
  recipe: Sample;
  age?: string;
  outcome?: Pick<ImportedRecipe, 'from' | 'site' | 'partial'>;
}

/** All of the web that the stand-in can read: at least one page for each way that an import can end. */
export const WEB_PAGES: WebPage[] = [
  {
    age: '2 weeks ago',
    recipe: {
      id: 'web-butter-chicken',
      title: 'Easy chicken curry',
      foods: '🍛 🍚 🌶️',
      time: '40 min',
      servings: '4',
      tags: ['one pan'],
      url: 'https://weeknight-table.example/easy-chicken-curry',
      nutrition: { kcal: 410, carbs: 14, fat: 21, protein: 40 },
      ingredients: [
        '1-1/2 lb chicken thighs',
        '1 onion',
        '3 cloves garlic',
        '2 tbsp curry powder',
        '1 can diced tomatoes',
        '¾ cup yogurt',
      ],
      steps: [
        'Brown the chicken for 5 minutes and lift it out.',
        'Soften the onion with the garlic and curry powder.',
        'Add the tomatoes and the chicken, and simmer 20 minutes.',
        'Stir in the yogurt off the heat.',
      ],
    },
  },
  {
    age: '3 days ago',
    recipe: {
      id: 'web-chickpea-curry',
      title: 'Mild chickpea curry',
      foods: '🍛 🥥 🥬',
      time: '35 min',
      servings: '4',
      tags: ['vegan'],
      url: 'https://weeknight-table.example/mild-chickpea-curry',
      ingredients: [
        '1 onion',
        '2 cloves garlic',
        '1 sweet potato',
        '2 tbsp curry powder',
        '2 cans chickpeas',
        '1 can coconut milk',
        '2 handfuls spinach',
        '1 ½ cups rice',
      ],
      steps: [
        'Start the rice.',
        'Soften the onion and the diced sweet potato, then stir in the garlic and curry powder.',
        'Add the chickpeas and coconut milk, and simmer 20 minutes.',
        'Stir in the spinach until it wilts.',
      ],
    },
  },
  {
    age: '6 years ago',
    outcome: { partial: true },
    recipe: {
      id: 'web-cornbread',
      title: 'Skillet cornbread',
      foods: '🌽 🧈 🍯',
      url: 'https://old-recipe-box.example/cornbread',
      ingredients: ['1 cup cornmeal', '1 cup flour', '1 cup milk', '2 eggs'],
    },
  },
  {
    outcome: { from: 'caption' },
    recipe: {
      id: 'web-feta-pasta',
      title: 'Baked feta pasta',
      foods: '🍝 🧀 🍅',
      servings: '4',
      url: 'https://clips.example/@traybakes/feta-pasta',
      check: 'caption',
      ingredients: ['8 oz feta', '4 cups cherry tomatoes', '12 oz macaroni'],
      steps: ['Bake the feta among the tomatoes at 400°F for 30 minutes.', 'Stir in the boiled macaroni.'],
    },
  },
  {
    age: 'last month',
    outcome: { from: 'link', site: 'pin' },
    recipe: {
      id: 'web-meatballs',
      title: 'Turkey meatballs',
      foods: '🧆 🍅 🌿',
      time: '35 min',
      servings: '4',
      url: 'https://pinboard.example/pin/turkey-meatballs',
      ingredients: ['1 lb ground turkey', '1 egg', '½ cup breadcrumbs', '¼ cup grated parmesan'],
      steps: ['Mix everything and roll it into twenty balls.', 'Bake at 400°F for 18 minutes.'],
    },
  },
  {
    age: 'yesterday',
    outcome: { from: 'idea' },
    recipe: {
      id: 'web-sushi',
      title: 'Sushi night at home',
      foods: '🍣 🥢 🥑',
      url: 'https://clips.example/@foldwithme/sushi-night',
      check: 'idea',
    },
  },
];

export const VIDEOS: FindResult[] = [
  {
    url: 'https://videos.example/watch/paper-airplane',
    title: 'How to fold a paper airplane that really flies',
    age: '2 years ago',
  },
  {
    url: 'https://videos.example/watch/onion',
    title: 'How to chop an onion without tears',
    age: '5 months ago',
  },
  { url: 'https://clips.example/@foldwithme/dumplings', title: 'Three ways to fold a dumpling' },
];
