import { Bench } from 'tinybench';

export interface Row {
  name: string;
  figure: string;
  target: string;
  /** Left out where the figure is only reported. */
  met?: boolean;
}

/** What a `*.bench.ts` file exports as `rows`. */
export type Rows = () => Row[] | Promise<Row[]>;

export function reported(name: string, measured: number, unit: string): Row {
  return { name, figure: `${Number(measured.toPrecision(3))} ${unit}`, target: '' };
}

export function atMost(name: string, measured: number, limit: number, unit: string): Row {
  return { ...reported(name, measured, unit), target: `≤ ${limit} ${unit}`, met: measured <= limit };
}

/** Calls are timed in batches: one alone can be shorter than the clock's resolution. */
const BATCH = 100;

type Work = (turn: number) => unknown;

/** The two sides take turns, so that a busy moment of the machine costs both alike. */
const HEATS = 21;
const HEAT_MS = 25;

export function median(figures: number[]): number {
  return [...figures].sort((a, b) => a - b)[Math.floor(figures.length / 2)] ?? NaN;
}

/** Microseconds for one call. */
function timeOf(work: Work): number {
  let turn = 0;
  const bench = new Bench({ time: HEAT_MS, warmup: false, throws: true }).add('batch', () => {
    let kept: unknown;
    for (let i = 0; i < BATCH; i++) kept = work(turn++);
    // Reading the result keeps the engine from skipping the work.
    if (kept === undefined) throw new Error('The work gave no result.');
  });
  const result = bench.runSync()[0]?.result;
  return result?.state === 'completed' ? (result.latency.p50 * 1000) / BATCH : NaN;
}

/** Times our way and a rival's of doing the same work, side by side. `turn` lets each call vary its input. */
export function race(name: string, ours: Work, rivalName: string, rival: Work): Row {
  const heats = Array.from({ length: HEATS }, () => ({ ours: timeOf(ours), rival: timeOf(rival) }));
  const ourTime = median(heats.map((heat) => heat.ours));
  const rivalTime = median(heats.map((heat) => heat.rival));
  return {
    name,
    figure: `${ourTime.toFixed(2)} µs`,
    target: `≤ ${rivalName}, ${rivalTime.toFixed(2)} µs`,
    met: ourTime <= rivalTime,
  };
}

function verdict(met: Row['met']): string {
  if (met === undefined) return '';
  return met ? 'met' : 'MISSED';
}

export function table(rows: Row[]): string {
  const lines = [
    ['Bench', 'Figure', 'Target', ''],
    ...rows.map(({ name, figure, target, met }) => [name, figure, target, verdict(met)]),
  ];
  const width = (column: number) => Math.max(...lines.map((cells) => cells[column]?.length ?? 0));
  return lines
    .map((cells) =>
      cells
        .map((cell, column) => cell.padEnd(width(column)))
        .join('   ')
        .trimEnd(),
    )
    .join('\n');
}
