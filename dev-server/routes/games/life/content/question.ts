import type { OptionWithResult } from '@/features/games/life/family/records';
import type { LifeQuestion } from '@/features/games/life/records';

/** An option's key also names the score that it raises in the family game. */
export type Leaning = 'happy' | 'help' | 'home';

export type Question = LifeQuestion<OptionWithResult & { key: Leaning }>;

type Way = [emoji: string, label: string, result: string];

export function question(id: string, emoji: string, text: string, ways: Record<Leaning, Way>): Question {
  const options = Object.entries(ways).map(([key, way]) => {
    return { key: key as Leaning, emoji: way[0], label: way[1], result: way[2] };
  });
  return { id, emoji, text, options };
}
