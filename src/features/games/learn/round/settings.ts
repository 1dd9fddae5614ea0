import type { LearnOption, LearnSettings } from '@/kits/games/catalogue/records';

export const MOST_PLAYERS = 6;

/** The index of the option that the settings stand on, or −1. */
export function chosenOption(row: LearnOption[], settings: LearnSettings): number {
  return row.findIndex(({ value }) => Object.entries(value).every(([name, set]) => settings[name] === set));
}

/** What a round is started with. Whoever picks a times table wants to multiply, unless they chose ÷ or a mix. */
export function roundOpts(picks: LearnSettings): LearnSettings {
  const { table, op = '+' } = picks;
  return table && (op === '+' || op === '−') ? { ...picks, op: '×' } : { ...picks };
}

/** Where the science or map lesson for these settings would stand in `LESSONS`. */
export function lessonKey(game: string, { topic, level }: LearnSettings): string | undefined {
  if (game === 'science' && topic !== 'all') return String(topic);
  return game === 'geo' && level === 'mapskills' ? 'geo:mapskills' : undefined;
}
