import fs from 'node:fs';
import path from 'node:path';
import ts from 'typescript';
import { expect, test } from 'vitest';

const SIMULATED = 'test/devices/browser';

const filesIn = (folder: string) =>
  fs.readdirSync(folder, { recursive: true, encoding: 'utf8' }).map((file) => path.join(folder, file));

const sourceOf = (stem: string) => [`${stem}.ts`, `${stem}.tsx`].find(fs.existsSync);

/** The values that a file exports. Types are left out: no running program misses them. */
function exportsOf(file: string): string[] {
  const { outputText } = ts.transpileModule(fs.readFileSync(file, 'utf8'), {
    fileName: file,
    compilerOptions: { module: ts.ModuleKind.CommonJS, jsx: ts.JsxEmit.Preserve },
  });
  const names = [...outputText.matchAll(/\bexports\.(\w+) =/g)].map(([, name = '']) => name);
  return [...new Set(names)].sort();
}

// The types are checked against the app's file alone, so they miss an export that a twin lacks.
const twins = [
  ...filesIn('src')
    .filter((file) => /\.web\.tsx?$/.test(file))
    .map((file) => [file, sourceOf(file.replace(/\.web\.tsx?$/, ''))]),
  ...filesIn(SIMULATED).map((file) => [file, sourceOf(`src/native/${path.parse(file).name}`)]),
].filter((pair): pair is [string, string] => pair[1] !== undefined);

test('every twin of a port exports the names that the app’s own does', () => {
  expect(twins.length).toBeGreaterThan(0);
  for (const [twin, own] of twins) expect.soft(exportsOf(twin), twin).toEqual(exportsOf(own));
});
