/*
 * Runs one crossword: it holds the sheet, the current word and its tiles in a store, and decides
 * what each letter, erasure, hint or pick does to them. The sheet functions return new sheets and
 * know nothing of time or speech, which are added here. A typed or hinted letter is stored and
 * then judged: a right word is finished and leads on to the next or to the win, and a full but
 * wrong one is shown briefly and emptied.
 */
import { createStore } from 'zustand/vanilla';
import type { GamePorts } from '../../kit/ports';
import { spelledOut } from '../kit/pictureWords';
import { praise } from '../kit/praise';
import {
  blankSheet,
  emptied,
  erased,
  hinted,
  isFull,
  isRight,
  tilesFor,
  typed,
  unfinished,
  withRightWordsFinished,
  wordAt,
  type Sheet,
} from './crosswordEntries';
import type { CrosswordGrid, CrosswordWord } from './crosswordGrid';

const WRONG_MS = 900;
const NEXT_WORD_MS = 2600;
const WIN_MS = 1500;

export function createCrossword(grid: CrosswordGrid, { later, say, onEnd }: GamePorts) {
  const first = grid.words[0] as CrosswordWord;
  const state = createStore(() => ({
    sheet: blankSheet(grid),
    current: first,
    tiles: tilesFor(first),
    /** Until the player has moved to a word, the instruction introduces the game. */
    picked: false,
    /** The current word is full and shown as wrong. */
    wrong: false,
  }));
  const { getState, setState } = state;
  // Kept outside the store because nothing draws it; it is handed over as the level when the game
  // is won.
  let hints = 0;

  /** Returns the sheet and the current word, unless nothing may be written now. */
  function writable() {
    const { sheet, current, wrong } = getState();
    return wrong || sheet.finished.includes(current) ? null : { sheet, current };
  }

  // Picking the current word again keeps its tiles in their order; only another word gets new
  // ones. A missing or finished word changes nothing.
  function pick(word: CrosswordWord | undefined) {
    const { sheet, current } = getState();
    if (!word || sheet.finished.includes(word)) return;
    setState({
      current: word,
      picked: true,
      wrong: false,
      ...(word !== current && { tiles: tilesFor(word) }),
    });
  }

  function finish(word: CrosswordWord) {
    // One letter can complete two words at a crossing, so all words are checked again, not just
    // this one.
    const sheet = withRightWordsFinished(getState().sheet);
    const spoken = word.w.toLowerCase();
    setState({ sheet });
    if (unfinished(sheet).length === 0) {
      say(`${spoken}! ${praise()} You finished the crossword!`);
      return later(() => onEnd({ result: 'win', level: hints }, 'You finished the crossword! 🎉'), WIN_MS);
    }
    say(`${spoken}! ${spelledOut(word.w)}. ${praise()}`);
    // A player who has gone on to a word of their own choice is not pulled away from it.
    later(() => getState().current === word && pick(unfinished(getState().sheet)[0]), NEXT_WORD_MS);
  }

  function refuse(word: CrosswordWord) {
    setState({ wrong: true });
    say('Not quite. Try again!');
    // The sheet is read when the time is up, so letters written outside this word in the meantime
    // are kept.
    later(() => setState(({ sheet }) => ({ wrong: false, sheet: emptied(sheet, word) })), WRONG_MS);
  }

  function write(sheet: Sheet, word: CrosswordWord) {
    // The sheet must be stored before it is judged, because finish reads it back from the store.
    setState({ sheet });
    if (isRight(sheet, word)) finish(word);
    else if (isFull(sheet, word)) refuse(word);
  }

  function enter(letter: string) {
    const now = writable();
    if (now && !isFull(now.sheet, now.current)) write(typed(now.sheet, now.current, letter), now.current);
  }

  function erase() {
    const now = writable();
    if (now) setState({ sheet: erased(now.sheet, now.current) });
  }

  function hint() {
    const now = writable();
    // Null means that no letter is amiss, and then no hint is counted.
    const given = now && hinted(now.sheet, now.current);
    if (!now || !given) return;
    hints++;
    say(`The next letter is ${given.letter}.`);
    write(given.sheet, now.current);
  }

  const pickAt = (square: number) => pick(wordAt(getState().sheet, square, getState().current));

  return { state, pick, pickAt, enter, erase, hint };
}
