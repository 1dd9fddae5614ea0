import { plural } from '@/foundation/words';
import type { PlayResult } from '@/kits/games/play/records';
import { firstUnlearned, lessonAfter, type ChessLesson, type LessonLevel } from './lessons';
import { fewest, startLevel } from './level';

export const PRAISE = [
  'Great job!',
  'You did it!',
  'Super!',
  'Wow, well done!',
  'Yes! That’s it!',
  'Awesome!',
];

export const HELP_LINES = [
  'Hobri says everything out loud. Tap 🔁 Say it again to hear it again.',
  'Pick a piece. The squares it can go to glow green: tap one to move it.',
  'Get the piece to the ⭐ stars, then catch the pawns. Each piece you learn gives you a sticker 🏅.',
  'Then play a real game! Green squares are safe; red means the other side could take your piece there.',
];

export const WHO_IS_LEARNING = 'Let’s learn chess! Who is learning? Tap your name.';

export const REAL_GAME =
  'Let’s play a real game! You are white, at the bottom. Tap a piece and the squares it can go to light up. Green is safe. Red means the other side could take your piece there.';

const MOVE_WORD = { n: 'hop', k: 'step', p: 'step', r: 'move', b: 'move', q: 'move' };

function starsText(count: number): string {
  if (count === 1) return 'the star';
  return count === 2 ? 'both stars' : `all ${count} stars`;
}

export function levelSay({ pt, name }: ChessLesson, level: LessonLevel): string {
  if (level.say) return level.say;
  const state = startLevel(pt, level);
  const count = state.left.length;
  if (level.kind === 'catch')
    return `Catch all ${count} pawns with the ${name}! They can’t move. Tap one to take it.`;
  return `Get the ${name} to ${starsText(count)} in ${plural(fewest(state) ?? 0, MOVE_WORD[pt])}.`;
}

export function menuSay(name: string, learned: readonly string[]): string {
  const next = firstUnlearned(learned);
  if (!next) return `Wow, ${name}, you learned every piece! Let’s play a real game. Tap the big pawn.`;
  if (learned.length === 0)
    return `Hi ${name}! Let’s learn chess, one piece at a time. Start with the rook: tap the one that glows.`;
  return `Hi ${name}! You have ${plural(learned.length, 'sticker')}. Next is the ${next.name}. Tap the one that glows.`;
}

export function stickerSay(lesson: ChessLesson): string {
  const next = lessonAfter(lesson);
  return `${lesson.end} Here is your sticker! ${next ? `Next: the ${next.name}.` : 'Now let’s play a real game!'}`;
}

export function gameOverSay({ result }: PlayResult, name: string): string {
  if (result === 'win') return `Checkmate! You won, ${name}! Amazing!`;
  return result === 'draw'
    ? 'It’s a tie! Good game.'
    : 'The computer won this time. Good try! Let’s play again.';
}
