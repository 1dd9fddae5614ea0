import { createStore } from 'zustand/vanilla';
import { capitalised } from '@/foundation/words';
import type { GamePorts } from '../../kit/ports';
import { firstHandover, isComputer, outcomeOf, speakerName, type Seating } from '../kit/table';
import { ask, askable, cpuAsk, fishOver, fishWinner, type GoFishState } from './goFishRules';
import { answerLine, kindWord, summaryOf, type FishTheme } from './goFishWords';

const ANSWER_MS = 2200;
const THINKING_MS = 2600;
const END_MS = 2500;

export function createGoFish(
  dealt: GoFishState,
  theme: FishTheme,
  seating: Seating,
  { later, say, onEnd }: GamePorts,
) {
  const state = createStore(() => ({
    game: dealt,
    cover: firstHandover(seating),
    /** The kind of card being asked for. It is also set while the player chooses whom to ask. */
    wanted: null as number | null,
    /** The kind just fished, when it was the one asked for. */
    lucky: null as number | null,
    /** A question waits for its answer. */
    busy: false,
    line: '',
  }));
  const { getState, setState } = state;

  function mayAct(): boolean {
    const { game, cover } = getState();
    return !fishOver(game) && !cover && !isComputer(seating, game.turn);
  }

  function tell(line: string) {
    setState({ line });
    say(line);
  }

  function doAsk(kind: number, target: number) {
    const { game, busy } = getState();
    const asked = !busy && ask(game, kind, target);
    if (!asked) return;
    const asker = capitalised(speakerName(seating, game.turn));
    setState({ busy: true, wanted: kind });
    tell(`${asker}: ${speakerName(seating, target)}, do you have any ${kindWord(kind, theme)}?`);
    later(() => {
      setState({ game: asked.f, lucky: asked.ev.lucky ? kind : null, busy: false, wanted: null });
      goOn(answerLine(asker, kind, asked.ev, theme), game.turn);
    }, ANSWER_MS);
  }

  function goOn(line: string, asker: number) {
    const { game } = getState();
    if (fishOver(game)) {
      tell(summaryOf(game, seating));
      return later(() => onEnd(...outcomeOf(seating, fishWinner(game))), END_MS);
    }
    if (!seating.cpu && game.turn !== asker) return setState({ line, cover: { seat: game.turn, line } });
    tell(line);
    if (isComputer(seating, game.turn)) later(computerAsks, THINKING_MS);
  }

  function computerAsks() {
    const choice = cpuAsk(getState().game);
    if (choice) doAsk(choice.kind, choice.target);
  }

  function tapCard(kind: number) {
    if (!mayAct() || getState().busy) return;
    const [only, another] = askable(getState().game);
    if (only !== undefined && another === undefined) return doAsk(kind, only);
    setState({ wanted: kind });
    say(`Who do you want to ask for ${kindWord(kind, theme)}?`);
  }

  function askSeat(target: number) {
    const { wanted } = getState();
    if (wanted !== null) doAsk(wanted, target);
  }

  function uncover() {
    setState({ cover: null, lucky: null });
    say(`${seating.names[getState().game.turn]}, tap a card to ask for one like it.`);
  }

  return { state, mayAct, tapCard, askSeat, uncover, cancel: () => setState({ wanted: null }) };
}
