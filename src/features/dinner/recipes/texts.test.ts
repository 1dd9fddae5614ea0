import { expect, test } from 'vitest';
import { EMPTY_DRAFT, importBody, saveBody, withImport } from './form/draft';
import { cardTags } from './list/filters';
import type { ImportedRecipe, RecipeParts, RecipeSummary } from './records';
import { sharedFrom } from './shareIn/sharedFrom';
import { recipeText, sentText } from './sharing/texts';
import { partText } from './versions/partText';

test.each([
  ['Look! HTTPS://VM.TikTok.com/abc and https://youtu.be/x', 'TikTok'],
  ['https://instagr.am/p/1', 'Instagram'],
  ['https://fb.watch/1', 'Facebook'],
  ['https://m.youtube.com/watch', 'YouTube'],
  ['https://www.pinterest.co.uk/pin/1', 'Pinterest'],
  ['https://www.nottiktok.com/soup', 'nottiktok.com'],
  ['Two eggs and a dream', 'a post'],
])('“%s” comes from %s', (text, source) => expect(sharedFrom(text)).toBe(source));

test('a link is imported trimmed, and a post’s words as typed', () => {
  expect([' https://a.example/b\n', ' see https://a.example'].map(importBody)).toEqual([
    { url: 'https://a.example/b' },
    { text: ' see https://a.example' },
  ]);
});

test('a second import replaces the first but for the notes, and leaves what was typed since it began', () => {
  const first = { title: 'Soup', time: '1 h', notes: 'Hot.', nutrition: { kcal: 300 } } as ImportedRecipe;
  const second = {
    title: 'Stew',
    time: null,
    tags: ['a', 'b'],
    notes: 'Thick.',
    nutrition: { kcal: 0 },
    check: 'idea',
  } as ImportedRecipe;
  const opened = { ...EMPTY_DRAFT, notes: 'Mine.' };
  const once = withImport(opened, first, opened);
  const draft = withImport({ ...once, title: 'Our stew', servings: '6' }, second, once);
  expect(saveBody(draft, ['lunch'])).toMatchObject({
    title: 'Stew',
    time: '',
    servings: '6',
    tags: 'a, b',
    notes: 'Mine.\nHot.\nThick.',
    nutrition: { kcal: '' },
    check: 'idea',
  });
});

test('a card names its meals only when it is not just dinner, and then not twice', () => {
  const recipe = { tags: ['Breakfast', 'a', 'b', 'c'] } as RecipeSummary;
  expect(cardTags(recipe)).toEqual(['Breakfast', 'a', 'b']);
  expect(cardTags({ ...recipe, check: 'caption', meals: ['breakfast', 'lunch'] })).toEqual([
    'check it',
    'breakfast · lunch',
    'a',
    'b',
    'c',
  ]);
});

const ingredients = ['a', 'b', 'c', 'd'].map((text) => ({ text, have: false }));

test('a part is summed up in one line', () => {
  const parts: RecipeParts = { title: '', image: '/a.jpg', ingredients, steps: ['x'.repeat(60)] };
  const empty = { ...parts, ingredients: [], steps: [] };
  expect(
    (['time', 'image', 'ingredients', 'steps', 'nutrition'] as const).map((part) =>
      partText(parts, part, empty),
    ),
  ).toEqual(['none', 'a picture', '4: a; b; c…', `1 steps: ${'x'.repeat(60)}`, 'none']);

  const rest = `Bake ${'x'.repeat(60)} and rest`;
  const other = { ...parts, ingredients: ingredients.slice(0, 3), steps: ['Mix.', `${rest} 5 min.`] };
  const now = { ...parts, steps: ['Mix.', `${rest} 9 min.`, 'Eat.'] };
  const bothWays = (part: 'ingredients' | 'steps') => [
    partText(other, part, now),
    partText(now, part, other),
  ];
  expect(bothWays('ingredients')).toEqual(['3: …c', '4: …d']);
  expect(bothWays('steps')).toEqual(['2 steps: …5 min.', '3 steps: …9 min.…']);
});

test('a recipe as text leaves out what it does not have', () => {
  const bare = { title: 'Toast', ingredients: [], steps: [], notes: 'Hot.' };
  expect(recipeText(bare)).toBe('Toast\n\nHot.');
  expect(
    recipeText({
      ...bare,
      servings: '2',
      time: '5 min',
      ingredients: ingredients.slice(0, 2),
      steps: ['Toast it.'],
      notes: '',
    }),
  ).toBe('Toast\nServes 2 · 5 min\n\nIngredients\n• a\n• b\n\nSteps\n1. Toast it.');
});

test('a send that partly failed names who missed out', () => {
  const results = [
    { id: 'a', ok: true },
    { id: 'b', ok: false, error: 'Off.' },
    { id: 'gone', ok: false },
  ];
  const families = [{ id: 'b', name: 'The Lees', ours: true, theirs: true }];
  expect(sentText({ sent: 1, results }, families)).toBe('Sent to 1. Not sent to The Lees, a family: Off.');
});
