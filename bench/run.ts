// `npm run bench [name]` runs every bench file, or those whose name holds `name`, and prints a table for each.
import { readdirSync } from 'node:fs';
import path from 'node:path';
import { pathToFileURL } from 'node:url';
import { table, type Rows } from './harness';

const ENDING = '.bench.ts';

async function main(filter = '') {
  const names = readdirSync('bench')
    .filter((file) => file.endsWith(ENDING))
    .map((file) => path.basename(file, ENDING));
  const chosen = names.filter((name) => name.toLowerCase().includes(filter.toLowerCase()));
  if (chosen.length === 0)
    throw new Error(`No bench is named like "${filter}". There are: ${names.join(', ')}.`);

  for (const name of chosen) {
    console.error(`Measuring ${name}…`);
    const bench: { rows: Rows } = await import(pathToFileURL(path.join('bench', name + ENDING)).href);
    const rows = await bench.rows();
    console.log(`\n${table(rows)}\n`);
    if (rows.some((row) => row.met === false)) process.exitCode = 1;
  }
}

main(process.argv[2]).catch((error: unknown) => {
  console.error(error);
  process.exitCode = 1;
});
