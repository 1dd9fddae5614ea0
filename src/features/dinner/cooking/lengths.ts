import { capitalised, dotted } from '@/foundation/words';
import { TIMER_NAME_MAX } from '@/kits/timers/timersEngine';
import { roundTo } from '../kit/amounts/amounts';
import { stepTimes, type StepTime } from './stepTimes';

const SEPARATOR = ' · ';
/** Text before a colon counts as the step's heading only up to this length. */
const LONGEST_HEADING = 32;
const FILLERS = new Set('and or the a an for to of in on with until then it your'.split(' '));

function inHours(minutes: number): string {
  const rest = minutes % 60;
  return `${Math.floor(minutes / 60)} h${rest === 0 ? '' : ` ${Math.round(rest)} min`}`;
}

/** "45 sec", "2 min", "1 h 30 min". */
export function minLabel(secs: number): string {
  if (secs < 60) return `${Math.round(secs)} sec`;
  const minutes = Math.round(secs / 60);
  return minutes >= 60 ? inHours(minutes) : `${minutes} min`;
}

/** Like `minLabel`, but keeps a decimal: "2.5 min". */
function timerLength({ minutes }: StepTime): string {
  if (minutes < 1) return `${Math.round(minutes * 60)} sec`;
  return minutes >= 60 ? inHours(minutes) : `${roundTo(1, minutes)} min`;
}

/** The length as it stands before the word "timer": "10-minute", "1 h 30 min". */
export function timerKind({ minutes }: StepTime): string {
  if (minutes < 1) return `${Math.round(minutes * 60)}-second`;
  if (minutes % 60 === 0) return `${minutes / 60}-hour`;
  return minutes > 60 ? inHours(minutes) : `${roundTo(1, minutes)}-minute`;
}

const roomBeside = (time: StepTime) => TIMER_NAME_MAX - timerLength(time).length - SEPARATOR.length;

const wordsOf = (text: string) => text.trim().split(/\s+/);
const isFiller = (word = '') => FILLERS.has(word.toLowerCase());
const firstClause = (text: string) => text.replace(/[,;:(].*/s, '');

/** What stands before the time, and after the time before it in the sentence: "rest" in "bake 1 hour, then rest 5 min". */
function taskOf(step: string, sentenceStart: number, { start }: StepTime): string {
  const before = stepTimes(step).filter((other) => other.start >= sentenceStart && other.end <= start);
  const previous = before.at(-1);
  if (!previous) return firstClause(step.slice(sentenceStart, start));
  const since = step
    .slice(previous.end, start)
    .replace(/^(?:.*[,;] (?:and )?then |[\s,;]*(?:and )?(?:then )?)/is, '');
  return capitalised(firstClause(since));
}

/** The step's own heading ("Sauce: …"), else what is done for that time, else the first clause of its sentence. */
function headOf(step: string, time: StepTime): string {
  const colon = step.indexOf(':');
  if (colon >= 1 && colon <= LONGEST_HEADING) return step.slice(0, colon);
  const lastStop = Math.max(...['. ', '! ', '? '].map((stop) => step.lastIndexOf(stop, time.start)));
  const sentenceStart = lastStop < 0 ? 0 : lastStop + 2;
  const task = taskOf(step, sentenceStart, time);
  return wordsOf(task).every((word) => !word || isFiller(word))
    ? firstClause(step.slice(sentenceStart))
    : task;
}

/** "Simmer the sauce · 10 min". */
export function stepTimerName(step: string, time: StepTime): string {
  const room = roomBeside(time);
  const words = wordsOf(headOf(step, time));
  const taken: string[] = [];
  for (const word of words) {
    if ([...taken, word].join(' ').length > room) break;
    taken.push(word);
  }
  while (taken.length > 1 && isFiller(taken.at(-1))) taken.pop();
  return dotted(taken.join(' ') || words[0]?.slice(0, room), timerLength(time));
}

/** Any name, cut to fit before the length. */
export function timerName(name: string, time: StepTime): string {
  const room = roomBeside(time);
  const fitted = name.length > room ? `${name.slice(0, Math.max(1, room - 1)).trimEnd()}…` : name;
  return fitted + SEPARATOR + timerLength(time);
}
