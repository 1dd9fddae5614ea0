import { button, press, text } from '../../support/find';
import { expect, test } from '../../support/fixtures';
import { look } from '../../support/look';
import { listenTo } from '../../support/sound';
import { READING_GAMES } from '@/kits/games/catalogue/reading';
import { LESSONS } from '@/kits/games/catalogue/scienceLessons';
import { wordsOf } from '@/features/games/learn/inputs/labels';
import { expectQuestion, startRound } from './support';

test('a reading game’s lesson is read aloud before its first round only', async ({ open }) => {
  const pages = READING_GAMES.find(({ key }) => key === 'rhymes')?.lesson ?? [];
  const page = await open('kid', '/games/learn/reading');
  const sound = await listenTo(page);
  await expect(button(page, 'Rhyme match')).toBeVisible();
  await look(page, 'learn-reading-menu');
  await press(page, 'Rhymes');
  await press(page, 'Start!');

  for (const [i, { text: sentence }] of pages.entries()) {
    await expect(text(page, `📖 Lesson · ${i + 1} of 4`)).toBeVisible();
    await sound.expectSaid(sentence);
    if (i === 1) await look(page, 'learn-lesson');
    await press(page, i < 3 ? 'Next ▶' : 'Let’s play! ▶');
  }
  await expectQuestion(page, 1);
  await sound.expectSaid(/^What rhymes with/);
  await press(page, '⚙️ Settings');
  await startRound(page);
});

test('a science lesson holds the child until its question is answered right', async ({ open }) => {
  const [right = '', wrong = ''] = LESSONS.animals?.[4]?.tap?.options.map(wordsOf) ?? [];
  const page = await open('kid', '/games/learn/science');
  const sound = await listenTo(page);
  await expect(button(page, 'Start!')).toBeVisible();
  await expect(button(page, '📖 Lesson first')).toBeHidden();
  await press(page, '🐾 Animals');
  await look(page, 'learn-science-setup');
  await press(page, '📖 Lesson first');
  for (let i = 0; i < 4; i++) await press(page, 'Next ▶');

  const start = button(page, '▶️ Start the questions');
  await press(page, wrong);
  await sound.expectSaid('Not that one. Try again!');
  await expect(start).toBeDisabled();
  await press(page, right);
  await sound.expectSaid(`Yes! ${right}.`);
  await look(page, 'learn-science-lesson');
  await press(page, '◀ Back');
  await press(page, 'Next ▶');
  await expect(start).toBeDisabled();
  await press(page, right);
  await start.click();
  await expectQuestion(page, 1);
});
