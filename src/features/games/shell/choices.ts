import type { PlayGameDef } from '@/kits/games/catalogue/records';
import type { GameProps } from '@/kits/games/play/records';

export type Choices = Pick<GameProps, 'mode' | 'opts'>;

/** What each game was last started with, for as long as the app runs. */
const lastStarted = new Map<string, Choices>();

export function rememberChoices({ key }: PlayGameDef, choices: Choices): void {
  lastStarted.set(key, choices);
}

export function firstChoices({ key, modes, extras = [] }: PlayGameDef): Choices {
  const opts = Object.fromEntries(extras.map((extra) => [extra.key, extra.options[0]?.value]));
  return lastStarted.get(key) ?? { mode: modes[0]?.value ?? '', opts };
}

/** How many people a mode takes, and how the card that picks them is headed. */
export function seatsOf({ modes }: PlayGameDef, value: string) {
  const mode = modes.find((one) => one.value === value);
  if (!mode?.two) return { min: 1, max: 1, cpu: !!mode?.label.includes('🤖'), ask: 'Who’s playing?' };
  const max = mode.max ?? 2;
  return { min: 2, max, cpu: false, ask: `Who’s playing? Pick ${max > 2 ? `2 to ${max}` : 'two'}` };
}
