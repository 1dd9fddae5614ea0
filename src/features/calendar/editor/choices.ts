import type { RepeatRule, WeekdayCode } from '../records';

export const REPEAT_CHOICES: [label: string, rule: RepeatRule | null][] = [
  ['Doesn’t repeat', null],
  ['Every day', { freq: 'daily', interval: 1 }],
  ['Every week', { freq: 'weekly', interval: 1 }],
  ['Every 2 weeks', { freq: 'weekly', interval: 2 }],
  ['Every month', { freq: 'monthly', interval: 1 }],
  ['Every year', { freq: 'yearly', interval: 1 }],
];

export const BYDAY_CODES: [code: WeekdayCode, label: string][] = [
  ['MO', 'Mon'],
  ['TU', 'Tue'],
  ['WE', 'Wed'],
  ['TH', 'Thu'],
  ['FR', 'Fri'],
  ['SA', 'Sat'],
  ['SU', 'Sun'],
];

type Choices = [value: number, label: string][];

export const DAY_LENGTHS: Choices = [
  [1, '1 day'],
  [2, '2 days'],
  [3, '3 days'],
  [7, 'A week'],
];

export const MINUTE_LENGTHS: Choices = [
  [30, '30 min'],
  [60, '1 hour'],
  [90, '1½ hours'],
  [120, '2 hours'],
  [180, '3 hours'],
];

export const REMINDERS: Choices = [
  [0, 'No reminder'],
  [10, '🔔 10 min before'],
  [30, '30 min'],
  [60, '1 hour'],
];
