import { createStore } from 'zustand/vanilla';
import type { Later } from '@/foundation/ui/hooks/useLater';
import { OFF_GRID } from '../kit/grid';
import { praise } from '../kit/praise';
import type { CodeBlock, Plan, RobotLevel } from './robotLevels';
import { hintedPlan, run, stepsOf, tapBlock, type RunResult } from './robotPlans';

interface Ports {
  later: Later;
  say: (text: string) => void;
  /** The robot has reached the star. */
  onStar: (hints: number) => void;
}

export interface Walk {
  /** From the start of a run until the robot is back. After the star it stays set. */
  running: boolean;
  /** The cells walked so far. The robot stands on the last. */
  trail: number[];
  /** The block of the plan that is being done. */
  lit?: number;
  bump: number;
}

const STEP_MS = 450;
const MISHAP_MS = 2200;
const AT_START: Walk = { running: false, trail: [], lit: undefined, bump: OFF_GRID };

const MISHAPS = {
  bump: { emoji: '💥', text: 'Bonk! The robot bumped into something. Fix your plan and try again.' },
  short: { emoji: '✋', text: 'The robot stopped before the star. Add more arrows.' },
};

export function createRobotGame(level: RobotLevel, { later, say, onStar }: Ports) {
  const state = createStore(() => ({ ...AT_START, plan: [] as Plan, message: '' }));
  const { getState, setState } = state;
  let hints = 0;

  /** Nothing may change the plan while the robot follows it. */
  function planning<Args extends unknown[]>(action: (plan: Plan, ...args: Args) => void) {
    return (...args: Args) => {
      if (!getState().running) action(getState().plan, ...args);
    };
  }

  function add(plan: Plan, block: CodeBlock) {
    if (plan.length >= level.maxBlocks) return say('No more room! Press Run, or take a block away.');
    setState({ plan: [...plan, block] });
    say(block.k === 'go' ? block.d : 'repeat');
  }

  function tap(plan: Plan, at: number) {
    const next = tapBlock(plan, at);
    const block = next[at];
    setState({ plan: next });
    if (plan[at]?.k === 'rep' && block?.k === 'rep') say(`${block.n} times`);
  }

  function hint(plan: Plan) {
    hints++;
    setState({ plan: hintedPlan(level, plan) });
    say('Try this block next.');
  }

  function start(plan: Plan) {
    if (plan.length === 0) return say('First tap the arrows to make a plan.');
    const result = run(level, plan);
    const blocks = stepsOf(plan).map(({ block }) => block);
    const { path } = result;
    setState({ ...AT_START, running: true, message: '' });
    for (let k = 1; k < path.length; k++)
      later(() => setState({ trail: path.slice(0, k + 1), lit: blocks[k - 1] }), k * STEP_MS);
    later(() => stop(result, blocks[path.length - 1]), path.length * STEP_MS);
  }

  function stop({ end, bumpAt }: RunResult, nextBlock: number | undefined) {
    if (end === 'star') {
      say(`${praise()} The robot got the star!`);
      return onStar(hints);
    }
    const { emoji, text } = MISHAPS[end];
    if (end === 'bump') setState({ lit: nextBlock, bump: bumpAt });
    setState({ message: `${emoji} ${text}` });
    say(text);
    later(() => setState(AT_START), MISHAP_MS);
  }

  return {
    state,
    add: planning(add),
    tap: planning(tap),
    hint: planning(hint),
    start: planning(start),
    back: planning((plan) => setState({ plan: plan.slice(0, -1) })),
    clear: planning(() => setState({ plan: [] })),
  };
}
