import { expect, test } from 'vitest';
import type { AssistantTurn } from '../records';
import { LONGEST_TEXT, messagesOf } from './turns';

test('the last twenty turns are sent, without their changes', () => {
  const changes = [{ id: 'c', summary: 'Added milk' }];
  const turns = Array.from({ length: 25 }, (_, n): AssistantTurn => ({
    role: 'user',
    text: `${n}`,
    changes,
  }));
  const sent = messagesOf(turns);
  expect(sent).toHaveLength(20);
  expect(sent[0]).toEqual({ role: 'user', text: '5' });
});

test('a long answer is cut before an emoji that does not fit', () => {
  const start = 'a'.repeat(LONGEST_TEXT - 1);
  expect(messagesOf([{ role: 'assistant', text: `${start}🌮 and more` }])[0]?.text).toBe(start);
});
