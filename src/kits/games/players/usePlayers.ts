import { useEffect, useState } from 'react';
import { useAction } from '@/foundation/ui/hooks/useAction';
import { useStable } from '@/foundation/ui/hooks/useStable';
import { loadGamesInfo } from '../calls';
import type { GamesInfo, PlayerChoice } from '../records';
import { firstPlayers, usePlayerMemory, type PlayersArea } from './usePlayerMemory';

/** Who may play, read once when the screen opens: a turn that ends in mid-game must not unseat the players. */
export function useGamesInfo(onLoaded?: (info: GamesInfo) => void) {
  const [info, setInfo] = useState<GamesInfo>();
  const { error, run } = useAction();

  const take = useStable((fresh: GamesInfo) => {
    setInfo(fresh);
    onLoaded?.(fresh);
  });
  const reload = useStable(() => run(async () => take(await loadGamesInfo())));
  useEffect(() => void reload(), [reload]);

  return { info, error, reload };
}

/** `useGamesInfo` with the area's remembered players. `picking` is true while no game is running. */
export function usePlayers(area: PlayersArea, picking: boolean) {
  const [players, setPlayers] = useState<PlayerChoice>([]);
  const { info, error, reload } = useGamesInfo((fresh) => setPlayers(firstPlayers(area, fresh)));
  usePlayerMemory(area, picking, reload);
  return { info, error, players, setPlayers };
}
