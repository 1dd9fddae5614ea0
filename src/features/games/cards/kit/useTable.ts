import { useState } from 'react';
import { useLater } from '@/foundation/ui/hooks/useLater';
import type { GameProps } from '@/kits/games/play/records';
import { usePlayVoice } from '../../kit/playVoice';
import type { GamePorts } from '../../kit/ports';

/** Makes a card game once, with this screen's voice and delays. */
export function useTable<Game>(onEnd: GameProps['onEnd'], create: (ports: GamePorts) => Game): Game {
  const later = useLater();
  const { say } = usePlayVoice();
  const [game] = useState(() => create({ later, say, onEnd }));
  return game;
}
