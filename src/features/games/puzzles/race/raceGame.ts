import { createStore } from 'zustand/vanilla';
import { MINUTE_MS } from '@/foundation/clock/units';
import { messageOf } from '@/foundation/server/errors';
import type { Later } from '@/foundation/ui/hooks/useLater';
import type { PlayResult, PlayReward, PlayStart } from '@/kits/games/play/records';
import type { GamesPerson } from '@/kits/games/records';
import { closingWords, starNote, type Meal } from './raceWords';

export interface RaceChoices {
  /** Person ids. */
  racers: string[];
  meal: Meal;
  /** In minutes; 0 is no limit. */
  limit: number;
  /** The winner is offered a token. */
  star: boolean;
}

interface Finisher {
  person: GamesPerson;
  ms: number;
}

export interface RaceState {
  phase: 'setup' | 'count' | 'race' | 'done';
  count: number;
  elapsed: number;
  /** The winner first. */
  finishers: Finisher[];
  /** The racer whose plate question is open. */
  asking: string | null;
  note: string;
  error: string;
}

export interface RacePorts {
  openPlay: (start: PlayStart) => Promise<string>;
  finishPlay: (playId: string, result: PlayResult) => Promise<PlayReward>;
  say: (text: string) => void;
  later: Later;
  now: () => number;
}

/** A plate that is empty sooner needs a grown-up's look. */
export const TOO_FAST_MS = 3 * MINUTE_MS;

const SECOND_MS = 1000;
const COUNT_FROM = 3;
const LAST_FINISH_MS = 1500;
const WARNINGS = [
  { minutes: 5, text: 'Five minutes left!' },
  { minutes: 1, text: 'One minute left!' },
];

const SETUP: RaceState = {
  phase: 'setup',
  count: COUNT_FROM,
  elapsed: 0,
  finishers: [],
  asking: null,
  note: '',
  error: '',
};

/** Each racer has their own play on the server, which ends when their plate is empty. */
export function createRace({ openPlay, finishPlay, say, later, now }: RacePorts) {
  const state = createStore(() => SETUP);
  const { getState, setState } = state;
  let choices: RaceChoices;
  /** The play of each racer who is still eating. */
  let eating = new Map<string, string>();
  let warnings = WARNINGS;
  let startedAt = 0;

  async function start(chosen: RaceChoices) {
    setState(SETUP);
    const plays = new Map<string, string>();
    try {
      for (const id of chosen.racers)
        plays.set(id, await openPlay({ game: 'race', mode: chosen.meal.toLowerCase(), players: [id] }));
    } catch (failure) {
      return setState({ error: messageOf(failure) });
    }
    choices = chosen;
    eating = plays;
    warnings = WARNINGS.filter(({ minutes }) => minutes < chosen.limit);
    // Through `later`, so that nothing is said when the screen was closed while the plays were opened.
    later(() => say('Ready, set, eat! Small bites!'), 0);
    countDown(COUNT_FROM);
  }

  function countDown(count: number): void {
    setState({ phase: count > 0 ? 'count' : 'race', count });
    if (count > 0) return later(() => countDown(count - 1), SECOND_MS);
    startedAt = now();
    tick();
  }

  function tick() {
    if (getState().phase !== 'race') return;
    const elapsed = now() - startedAt;
    setState({ elapsed });
    // Tick on the race's next whole second, so that the clocks neither skip nor repeat one.
    later(tick, SECOND_MS - (elapsed % SECOND_MS));
    if (choices.limit === 0) return;

    const remaining = choices.limit * MINUTE_MS - elapsed;
    const due = warnings.filter(({ minutes }) => remaining <= minutes * MINUTE_MS);
    warnings = warnings.slice(due.length);
    for (const { text } of due) say(text);
    if (remaining > 0 || eating.size === 0) return;

    for (const playId of eating.values()) {
      // A loss earns nothing, so nothing is lost when the server doesn't hear of it.
      finishPlay(playId, { result: 'lose' }).catch(() => {});
    }
    end('Time is up! ');
  }

  /** Everything is said as one text, because a second text would cut off the first. */
  function end(lead = '') {
    setState({ phase: 'done', asking: null });
    say(lead + closingWords(getState().finishers[0]?.person.name, choices.meal, eating.size === 0));
  }

  function askAboutPlate(id: string | null) {
    if (id && getState().elapsed < TOO_FAST_MS)
      say('Wow, that was super fast! Grown-up, please check the plate.');
    setState({ asking: id });
  }

  async function confirm(person: GamesPerson) {
    const { phase, finishers } = getState();
    const playId = eating.get(person.id);
    if (phase !== 'race' || !playId) return;
    eating.delete(person.id);
    setState({ asking: null, finishers: [...finishers, { person, ms: now() - startedAt }] });

    const first = finishers.length === 0;
    const { star } = choices;
    if (first) say(`${person.name} finished first!`);
    if (eating.size === 0) later(end, LAST_FINISH_MS);
    try {
      const reward = await finishPlay(playId, first ? { result: 'win', star } : { result: 'draw' });
      if (first) setState({ note: starNote(reward, person.name, star) });
    } catch (failure) {
      setState({ error: messageOf(failure) });
    }
  }

  return {
    state,
    chosen: () => choices,
    start,
    askAboutPlate,
    confirm,
    backToSetup: () => setState(SETUP),
  };
}

export type Race = ReturnType<typeof createRace>;
