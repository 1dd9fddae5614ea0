import { expect, test } from 'vitest';
import { hostOf } from './hostOf';

test.each([
  ['https://www.example.com/pancakes?from=/home', 'example.com'],
  ['HTTP://Recipes.example.com', 'Recipes.example.com'],
  ['https://www2.example.com/', 'www2.example.com'],
])('%s is shown as %s', (url, host) => expect(hostOf(url)).toBe(host));
