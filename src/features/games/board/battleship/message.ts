import { lengthHitBy, type BattleshipState } from './rules';

/** The line above the seas, in a game against the computer. */
export function battleMessage(game: BattleshipState): string {
  const { last, end } = game;
  if (end) return end.winner === 0 ? 'You sank every ship! 🎉' : 'The computer sank all your ships.';
  if (!last) return 'Tap a square on the computer’s sea to fire!';

  if (last.at === 0) {
    if (last.sunk) return 'The computer sank one of your ships! Your turn.';
    return last.hit ? 'The computer hit your ship! Your turn.' : 'The computer missed. Your turn!';
  }
  if (last.sunk) return `💥 You sank a ship (${lengthHitBy(game, last)} long)! Computer’s turn…`;
  return last.hit ? '💥 Hit! Computer’s turn…' : 'Splash, a miss. Computer’s turn…';
}
