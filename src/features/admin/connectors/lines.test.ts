import { expect, test } from 'vitest';
import { changeLine } from './lines';
import type { ConnectorChange } from './records';

const CHANGE: ConnectorChange = {
  id: '1',
  summary: '',
  at: '',
  app: 'Claude',
  state: 'done',
  can_undo: true,
};

test.each<[Partial<ConnectorChange>, string]>([
  [{}, ''],
  [{ via: 'assistant' }, 'by the assistant'],
  [{ who: 'Maya', house: true }, 'Maya’s Claude · 🏠 house voice'],
  [{ state: 'undone' }, 'undone'],
  [{ undone_by: 'Maya' }, ''],
])('a change with %j says %j after its time', (more, line) => {
  expect(changeLine({ ...CHANGE, ...more })).toBe(line);
});
