import { createStore } from 'zustand/vanilla';
import type { GamePorts } from '../../kit/ports';
import { spelledOut } from '../kit/pictureWords';
import { hintedLetter, isUsed, winLine, type PlacedLetter, type SpellingTask } from './spellingRules';

const FIRST_WORD_MS = 400;
const SECOND_MS = 1000;
const VERDICT_MS = 700;
const TIME_UP_MS = 900;

/** Words spelled right in a row without a hint, by anybody, while the app runs. */
let streak = 0;

export function createSpelling(task: SpellingTask, { later, say: speak, onEnd }: GamePorts) {
  const word = task.word.w;
  const spoken = word.toLowerCase();
  const state = createStore(() => ({
    placed: [] as PlacedLetter[],
    hinted: false,
    /** The full word is shown as wrong for a moment. */
    wrong: false,
    done: false,
    left: task.seconds,
    streak,
  }));
  const { getState, setState } = state;
  const busy = () => getState().done || getState().wrong;

  function say(text: string) {
    if (task.listening) speak(text);
  }

  function setStreak(count: number) {
    streak = count;
    setState({ streak });
  }

  function begin() {
    later(() => say(`Spell… ${spoken}.`), FIRST_WORD_MS);
    later(tick, SECOND_MS);
  }

  function tick() {
    if (getState().done) return;
    setState(({ left }) => ({ left: left - 1 }));
    if (getState().left > 0) return later(tick, SECOND_MS);
    setState({ done: true, wrong: false, placed: [...word].map((ch) => ({ ch, li: -1 })) });
    setStreak(0);
    say(`Time is up. The word was ${spoken}.`);
    later(() => onEnd({ result: 'lose' }, `⏰ Time’s up! The word was ${word}`), TIME_UP_MS);
  }

  function win() {
    const { hinted } = getState();
    setState({ done: true });
    if (!hinted) setStreak(streak + 1);
    say(`${spoken}! ${spelledOut(word)}. Great spelling!`);
    later(() => onEnd({ result: 'win', level: Number(hinted) }, winLine(word, hinted, streak)), VERDICT_MS);
  }

  function miss() {
    setState({ wrong: true });
    setStreak(0);
    later(() => !getState().done && setState({ wrong: false, placed: [] }), VERDICT_MS);
  }

  function add(letter: PlacedLetter) {
    const placed = [...getState().placed, letter];
    setState({ placed });
    if (placed.length < word.length) return;
    if (placed.map(({ ch }) => ch).join('') === word) win();
    else miss();
  }

  function press(key: number) {
    const ch = task.keys[key];
    if (ch && !busy() && !isUsed(task, getState().placed, key)) add({ ch, li: key });
  }

  function takeBack(slot: number) {
    if (!busy()) setState({ placed: getState().placed.slice(0, slot) });
  }

  function hint() {
    if (busy() || getState().hinted) return;
    setState({ hinted: true });
    add(hintedLetter(task, getState().placed));
  }

  return { state, begin, press, takeBack, hint, sayAgain: () => say(`${spoken}.`) };
}
