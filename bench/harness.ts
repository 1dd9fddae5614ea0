import { Bench } from 'tinybench';

export interface Row {
  name: string;
  figure: string;
  target: string;
  met: boolean;
}

/** What a `*.bench.ts` file exports as `rows`. */
export type Rows = () => Promise<Row[]>;

export function atMost(name: string, measured: number, limit: number, unit: string): Row {
  const figure = `${Number(measured.toPrecision(3))} ${unit}`;
  return { name, figure, target: `≤ ${limit} ${unit}`, met: measured <= limit };
}

/** Calls are timed in batches: one alone can be shorter than the clock's resolution. */
const BATCH = 100;

type Work = (turn: number) => unknown;

/** Times our way and a rival's of doing the same work, side by side. `turn` lets each call vary its input. */
export async function race(name: string, ours: Work, rivalName: string, rival: Work): Promise<Row> {
  const bench = new Bench({ time: 500, throws: true });
  for (const [label, work] of Object.entries({ ours, rival })) {
    let turn = 0;
    bench.add(label, () => {
      let kept: unknown;
      for (let i = 0; i < BATCH; i++) kept = work(turn++);
      // Reading the result keeps the engine from skipping the work.
      if (kept === undefined) throw new Error(`${name}: ${label} gave no result`);
    });
  }
  const [ourTime = NaN, rivalTime = NaN] = (await bench.run()).map(({ result }) =>
    result.state === 'completed' ? (result.latency.p50 * 1000) / BATCH : NaN,
  );
  return {
    name,
    figure: `${ourTime.toFixed(2)} µs`,
    target: `≤ ${rivalName}, ${rivalTime.toFixed(2)} µs`,
    met: ourTime <= rivalTime,
  };
}

export function table(rows: Row[]): string {
  const lines = [
    ['Bench', 'Figure', 'Target', ''],
    ...rows.map(({ name, figure, target, met }) => [name, figure, target, met ? 'met' : 'MISSED']),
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
