import type { PlayReward, TypingStats } from '@/kits/games/play/records';
import { useQuietPlay } from '@/kits/games/play/usePlay';
import type { GamesPerson } from '@/kits/games/records';
import type { Voice } from '@/kits/games/voice/useVoice';
import { play } from '@/kits/speech/sounds';
import type { RunEnd } from '../records';

export interface RunProps {
  voice: Voice;
  person: GamesPerson;
  onEnd: (end: RunEnd) => void;
  onExit: () => void;
}

/** Whoever can't read yet hears the keys and the lines. The server marks only kids as readers. */
export const canRead = ({ role, reader }: GamesPerson): boolean => role !== 'kid' || !!reader;

type ClosingLine = (res: PlayReward | null) => string | undefined;

/** Opens the run's play, and returns the function that ends it. Every run is reported as a win, with its counts. */
export function useRun(mode: string, { person, onEnd }: RunProps) {
  const finish = useQuietPlay({ game: 'typing', mode, players: [person.id] });
  return async (stats: TypingStats, closing?: ClosingLine) => {
    play('yay');
    const res = await finish({ result: 'win', typing: stats });
    onEnd({ stats, res, extra: closing?.(res) });
  };
}
