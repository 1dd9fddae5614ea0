import { useState } from 'react';
import { rnd } from '@/foundation/random';
import { rhymeBoard } from '@/kits/games/catalogue/rhymes';
import type { GameProps } from '@/kits/games/play/records';
import { usePlayVoice } from '../kit/playVoice';
import { MatchBoard } from './MatchBoard';
import { dealMemory } from './pairs';

/** The memory game. Its mode is the number of cards. */
export function Memory({ mode, onEnd }: GameProps) {
  const [cards] = useState(() => dealMemory(Number(mode) || 16));
  return (
    <MatchBoard
      cards={cards}
      onWin={(tries) => onEnd({ result: 'win' }, `All found in ${tries} tries! 🎉`)}
    />
  );
}

/** The rhyming memory game. Its mode is the number of pairs. */
export function RhymeMatch({ mode, onEnd }: GameProps) {
  const { say } = usePlayVoice();
  const [cards] = useState(() => rhymeBoard(mode === '8' ? 8 : 6, rnd));
  return (
    <MatchBoard
      cards={cards}
      onFlip={(place) => say(cards[place]?.word ?? '')}
      onWin={(tries) => onEnd({ result: 'win' }, `All the rhymes found in ${tries} tries! 🎉`)}
    />
  );
}
