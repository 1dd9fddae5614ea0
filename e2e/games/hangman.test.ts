import type { Page } from '@playwright/test';
import { pickWord } from '@/features/games/words/hangmanRules';
import { THEO } from '../../dev-server/demo';
import { button, heading, press, tapTwice, text } from '../support/find';
import { expect, test } from '../support/fixtures';
import { look } from '../support/look';
import { listenTo } from '../support/sound';
import { drawsOf, expectBanner, lastResult, seedRandom, startGame, takeTime } from './support';

const SEED = 3;

async function tapLetters(page: Page, letters: Iterable<string>) {
  for (const letter of letters) await press(page, letter);
}

const notIn = (word: string) => [...'ZQXJVKWFYBGM'].filter((letter) => !word.includes(letter));

test('alone: a hint, a word found, then one lost on a real keyboard', async ({ open, server }) => {
  const page = await open('kid', '/games/play/hangman');
  const sound = await listenTo(page);
  const { word, hint, say } = pickWord('hard', drawsOf(SEED));
  await look(page, 'hangman-settings');
  await startGame(page, { pick: ['🔥 Hard'], seed: SEED });
  await press(page, '💡 Hint');
  await expect(button(page, `💡 ${hint}`)).toBeVisible();
  await sound.expectSaid(say);

  const [last = '', ...others] = new Set(word);
  await tapLetters(page, [...notIn(word).slice(0, 2), ...others]);
  await expect(page.getByRole('img', { name: '5 of 7 balloons left' })).toBeVisible();
  await look(page, 'hangman-solo');
  await press(page, last);
  await expectBanner(page, 'You got it! 🎉');

  await seedRandom(page, SEED);
  await press(page, 'Play again');
  await expect(button(page, '💡 Hint')).toBeVisible();
  await page.keyboard.type(notIn(word).join('').toLowerCase());
  await expectBanner(page, `The word was ${word}`);
  expect(lastResult(server)).toEqual({ result: 'lose' });
});

test('taking turns: whoever fills more places wins', async ({ open, server }) => {
  const page = await open('kid', '/games/play/hangman');
  const sound = await listenTo(page);
  const { word } = pickWord('easy', drawsOf(SEED));
  await press(page, '👫 Take turns');
  await expect(heading(page, 'Who’s playing? Pick two')).toBeVisible();
  await expect(button(page, 'Start!')).toBeDisabled();
  await startGame(page, { pick: [THEO.name], seed: SEED });
  await sound.expectSaid('Nora’s turn');
  await look(page, 'hangman-turns');

  takeTime(server);
  const wrong = notIn(word);
  for (const letter of new Set(word)) {
    await press(page, wrong.pop() ?? '');
    await expect(text(page, '🎯 Theo’s turn')).toBeVisible();
    await press(page, letter);
  }
  await expectBanner(page, `Theo wins, ${word.length} to 0! 🎉`, '+3 points');
  expect(lastResult(server)).toEqual({ result: 'win', winner: 1 });

  await press(page, '👤 Change');
  await press(page, 'Ivy');
  await press(page, '▶ Play');
  await expect(heading(page, 'Nora vs Ivy')).toBeVisible();
  await expect(text(page, 'Ivy: 0')).toBeVisible();
  await press(page, '⚙️ Settings');
  await press(page, '🙂 1 player');
  await startGame(page);
  await expect(heading(page, 'Nora is playing')).toBeVisible();
});

test('making words: each guesses the other’s secret', async ({ open, server }) => {
  const page = await open('kitchen', '/games/play/hangman');
  const sound = await listenTo(page);
  await startGame(page, { pick: ['✍️ Make a word', 'Nora', 'Theo'] });
  await sound.expectSaid(/^Nora, make a secret word/);
  await tapLetters(page, 'BRR');
  await press(page, '✓ Done');
  await expect(page.getByRole('alert')).toHaveText('A real word has a vowel (A, E, I, O, U or Y).');
  await expect(page.getByRole('img', { name: '3 letters' })).toHaveText('●●●');
  await look(page, 'hangman-make');
  await button(page, '⌫ Back').dblclick();
  await tapLetters(page, 'EE');
  await press(page, '👁 Show');
  await expect(text(page, 'BEE')).toBeVisible();
  await press(page, '✓ Done');

  await press(page, '▶ Theo: Ready!');
  await tapLetters(page, 'XBE');
  await expect(text(page, 'Theo found BEE with 6 balloons left! 🎈')).toBeVisible();
  await look(page, 'hangman-between');
  await tapTwice(button(page, '▶ Next'));
  await expect(page.getByRole('img', { name: '0 letters' })).toBeVisible();
  await page.keyboard.type('cat\n');
  await press(page, '▶ Nora: Ready!');
  await tapLetters(page, 'CAT');
  await expectBanner(page, 'Nora wins, 7 to 6! 🎉');
  expect(lastResult(server)).toEqual({ result: 'win', winner: 0 });
});
