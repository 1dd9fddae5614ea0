import { capitalised, plural, withArticle } from '@/foundation/words';
import { outcomeOf, type Seating } from '../kit/table';
import { fishWinner, type FishAskEvent, type GoFishState } from './goFishRules';

export type FishTheme = 'animals' | 'numbers';

export const FISH_PICS = ['🐶', '🐱', '🐸', '🐵', '🐷', '🦁', '🐼', '🐰', '🦊', '🐻'];
export const FISH_PIC_NAMES = [
  'dogs',
  'cats',
  'frogs',
  'monkeys',
  'pigs',
  'lions',
  'pandas',
  'bunnies',
  'foxes',
  'bears',
];

export function kindFace(kind: number, theme: FishTheme): string {
  return theme === 'numbers' ? String(kind + 1) : (FISH_PICS[kind] ?? '');
}

/** "dogs", or "10s". */
export function kindWord(kind: number, theme: FishTheme): string {
  return theme === 'numbers' ? `${kind + 1}s` : (FISH_PIC_NAMES[kind] ?? '');
}

export function answerLine(asker: string, kind: number, event: FishAskEvent, theme: FishTheme): string {
  const again = event.again ? ' Go again.' : '';
  if (event.got) return `Yes! Here you go. ${asker} has a pair of ${kindWord(kind, theme)}!${again}`;
  if (event.fished === null) return 'No! And the pond is empty.';
  if (event.lucky) {
    const what = theme === 'numbers' ? withArticle(kindFace(kind, theme)) : 'one';
    return `Go fish! … ${asker} fished ${what}! A pair!${again}`;
  }
  if (event.pair)
    return `Go fish! ${asker} fished a card and made a pair of ${kindWord(event.fished, theme)}.`;
  return 'Go fish! 🐟';
}

export function summaryOf(game: GoFishState, seating: Seating): string {
  const scores = seating.names.map(
    (name, seat) => `${capitalised(name)} ${plural(game.pairs[seat]?.length ?? 0, 'pair')}`,
  );
  const [, result] = outcomeOf(seating, fishWinner(game));
  return `${scores.join(', ')}. ${result}`;
}
