import type { BeatGame, BeatGameBody } from '../records';

/** A game as the form's texts. A new one has an empty `id`. */
export type GameDraft = Record<
  'id' | 'title' | 'emoji' | 'minutes' | 'rules' | 'intro' | 'go' | 'voice' | 'start' | 'every',
  string
>;

const MOST_TOKENS = 100;
const LONGEST_PERIOD = 10;

export const NEW_GAME: GameDraft = {
  id: '',
  title: '',
  emoji: '⏱️',
  minutes: '5',
  rules: '',
  intro: '',
  go: '',
  voice: '',
  start: '',
  every: '1',
};

export function draftOf(game: BeatGame): GameDraft {
  const { id, title, emoji, rules } = game;
  return {
    id,
    title,
    emoji,
    rules: rules ?? '',
    voice: game.voice ?? '',
    minutes: String(game.minutes),
    intro: game.intro ?? '',
    go: game.go ?? '',
    start: String(game.countdownStart || ''),
    every: String(game.countdownEvery ?? 1),
  };
}

/** Throws when the countdown is out of range. Everything else is the server's to check. */
export function bodyOf({ id, minutes, start, every, ...texts }: GameDraft): BeatGameBody {
  const countdownStart = Number(start) || null;
  const countdownEvery = countdownStart && (Number(every) || 1);
  if (Number(countdownStart) > MOST_TOKENS) throw new Error('Countdown: start with 100 at most.');
  if (Number(countdownEvery) > LONGEST_PERIOD) throw new Error('Countdown: lose 1 every 1 to 10 minutes.');
  return { ...(id && { id }), ...texts, minutes: Number(minutes), countdownStart, countdownEvery };
}
