import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { now } from '@/foundation/clock/clock';
import { firstPlayers, rememberPlayers } from '@/kits/games/players/usePlayerMemory';
import { useGamesInfo } from '@/kits/games/players/usePlayers';
import { loadProgress, saveTry } from './calls';
import { placeToPickUp, withTry, type Place } from './progress';
import type { WritingStat, WritingTry } from './records';

export type Writer = ReturnType<typeof useWriter>;

/** Practice goes on without the server, and a child is not told about it. */
const silently = () => {};

/** Who is writing, and how they have done. `onPickUp` gets the place where a newly chosen person left off. */
export function useWriter(onPickUp: (place: Place) => void) {
  /** Each choice is a new list, so choosing the same person again reloads their rows. */
  const [players, setPlayers] = useState<string[]>([]);
  const [rows, setRows] = useState<readonly WritingStat[]>([]);
  const { info } = useGamesInfo((fresh) => setPlayers(firstPlayers('write', fresh).slice(0, 1)));
  const pickedUpFor = useRef<string>(null);

  const take = useEffectEvent((personId: string, loaded: WritingStat[]) => {
    setRows(loaded);
    const place = pickedUpFor.current !== personId && placeToPickUp(loaded, now());
    pickedUpFor.current = personId;
    if (place) onPickUp(place);
  });

  useEffect(() => {
    const [personId] = players;
    if (!personId) return;
    let wanted = true;
    rememberPlayers('write', [personId]);
    loadProgress(personId).then((loaded) => wanted && take(personId, loaded), silently);
    return () => {
      wanted = false;
    };
  }, [players]);

  function choose(chosen: readonly string[]) {
    setRows([]);
    setPlayers(chosen.slice(0, 1));
  }

  function count(finished: WritingTry) {
    setRows(withTry(rows, finished, now()));
    saveTry({ ...finished, personId: players[0] }).catch(silently);
  }

  return { info, players, rows, choose, count };
}
