import fs from 'node:fs';
import { expect, test } from 'vitest';

/** An address handed to the router, or held in a table of tiles, chips, admin rows or commands. */
const LINK =
  /(?:\b(?:push|replace|navigate|dismissTo|showScreen)\(|\b(?:route|href)(?:: |=))(?:path)?['"`](\/[\w/-]*(?:(?<=\/)\$)?)/g;

const filesIn = (folder: string) => fs.readdirSync(folder, { recursive: true, encoding: 'utf8' });

// An unknown address leads home without a word, so no journey would notice a screen that has moved.
test('every address written in the app opens a screen', () => {
  const screens = filesIn('src/screens')
    .filter((file) => file.endsWith('.tsx'))
    .map((file) => `/${file.replace(/\/?\bindex\.tsx$|\.tsx$/, '').replace(/\[\w+\]/, '$')}`);
  const links = filesIn('src')
    .filter((file) => /(?<!\.test)\.tsx?$/.test(file))
    .flatMap((file) => [...fs.readFileSync(`src/${file}`, 'utf8').matchAll(LINK)])
    .map(([, address = '']) => address);

  expect(links.length).toBeGreaterThan(screens.length);
  expect(links.filter((address) => !screens.includes(address))).toEqual([]);
});
