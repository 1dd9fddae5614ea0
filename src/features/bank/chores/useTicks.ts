import { useRef, useState } from 'react';
import { isOffline } from '@/foundation/offline/offline';
import { useMe } from '@/foundation/session/useMe';
import { fill, opensCard, tickLabel, withTick, type EarlyTick, type Tap } from './board';
import { tickChore, undoTick } from './calls';
import type { BoardProps } from './props';
import type { BoardAnswer, Chore } from './records';

interface OpenCard {
  chore: Chore;
  personId?: string;
  /** Differs at each opening, so that the card starts afresh. */
  opening: number;
}

export interface LastTick {
  choreId: string;
  doneId: string;
  label: string;
}

export type Ticks = ReturnType<typeof useTicks>;

/** Handles a tap on a chore: picking a race's winner, the step card, the tick and its undo. */
export function useTicks(answer: BoardAnswer | undefined, run: BoardProps['run']) {
  const myId = useMe().me?.id;
  const [early, setEarly] = useState<EarlyTick[]>([]);
  const [last, setLast] = useState<LastTick>();
  const [race, setRace] = useState<Chore>();
  const [card, setCard] = useState<OpenCard>();
  const onTheirWay = useRef(new Set<string>());
  const board = answer && early.reduce(withTick, fill(answer));

  // A waiting tick can still be refused, and yesterday's can't be undone.
  if (last && board && !board.chores.some(({ id, done_id }) => id === last.choreId && done_id))
    setLast(undefined);

  /** A second tap before the board shows the first would queue a second write, which Undo could not reach. */
  async function once(id: string, work: () => Promise<void>) {
    if (onTheirWay.current.has(id)) return;
    onTheirWay.current.add(id);
    await run(work);
    onTheirWay.current.delete(id);
    setEarly((ticks) => ticks.filter(({ choreId }) => choreId !== id));
  }

  const tick = (chore: Chore, personId?: string) =>
    once(chore.id, async () => {
      const show = () =>
        myId && setEarly((ticks) => [...ticks, { choreId: chore.id, personId: personId ?? myId }]);
      // Offline no server can refuse the tick, so show it without waiting for the disk.
      if (isOffline()) show();
      const done = await tickChore(chore.id, personId);
      show();
      setLast({ choreId: chore.id, doneId: done.doneId, label: tickLabel(chore, done) });
      setCard(undefined);
    });

  const undo = (doneId: string) =>
    once(doneId, async () => {
      await undoTick(doneId);
      setLast((shown) => (shown?.doneId === doneId ? undefined : shown));
    });

  async function begin(chore: Chore, personId?: string) {
    if (opensCard(chore)) setCard((open) => ({ chore, personId, opening: (open?.opening ?? 0) + 1 }));
    else await tick(chore, personId);
  }

  return {
    board,
    last,
    race,
    card,
    tick,
    undo,
    tap: (chore: Chore, tap: Tap) => (tap.kind === 'pick' ? setRace(chore) : begin(chore, tap.personId)),
    pickWinner(chore: Chore, kidId: string) {
      setRace(undefined);
      return begin(chore, kidId);
    },
    closeRace: () => setRace(undefined),
    closeCard: () => setCard(undefined),
  };
}
