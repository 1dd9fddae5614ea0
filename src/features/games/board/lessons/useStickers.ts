import { useEffect, useState } from 'react';
import { loadProgress } from '@/kits/games/calls';
import type { GameProgress } from '@/kits/games/records';

export const LESSONS_GAME = 'chesslearn';

/** The lessons that each person has learned. It is read once, and a failed read counts as none. */
export function useStickers() {
  const [stickers, setStickers] = useState<GameProgress['done']>();
  useEffect(() => {
    loadProgress(LESSONS_GAME).then(
      ({ done }) => setStickers(done),
      () => setStickers({}),
    );
  }, []);

  function addSticker(personId: string, lesson: string) {
    setStickers((all) => ({ ...all, [personId]: [...new Set([...(all?.[personId] ?? []), lesson])] }));
  }

  return { stickers, addSticker };
}
