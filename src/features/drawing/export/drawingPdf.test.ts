import { expect, test } from 'vitest';
import type { BoardData, BoardItem } from '../records';
import { drawingPdf } from './drawingPdf';
import { pdfName, pngName } from './fileNames';
import { pageBody } from './pageBody';
import { pdfColour, pdfNumbers, pdfString } from './pdfText';
import { svgPathToPdf } from './svgPathToPdf';

const board = (items: BoardItem[], w = 1200, h = 750): BoardData => ({ kind: 'board', w, h, items });
const textOf = (bytes: Uint8Array) => Buffer.from(bytes).toString('latin1');

test('an empty board makes a file of 988 bytes', () => {
  const file = textOf(drawingPdf(board([]), 'Cat'));
  expect(file).toHaveLength(988);
  expect(file).toContain('/Length 122 >>\nstream\nq 0.6 0 0 -0.6 36 531 cm\n');
});

test('the table of offsets counts bytes, whatever the notes and the title hold', () => {
  const file = textOf(drawingPdf(board([{ k: 'note', c: '', t: 'Ça va 🐱 猫', p: [0, 0] }]), 'Zoë 🎈'));
  const offsets = [...file.matchAll(/^(\d{10}) 00000 n $/gm)].map(([, offset]) => Number(offset));
  expect(offsets.map((offset) => file.slice(offset, offset + 7))).toEqual(
    [1, 2, 3, 4, 5, 6, 7, 8].map((n) => `${n} 0 obj`),
  );
  expect(file).toContain(`startxref\n${file.indexOf('xref\n')}\n`);
  expect(file).toContain('/Title (Zoë )');
});

test.each([
  [750, 1200, '[0 0 612 792]', 'q 0.6 0 0 -0.6 81 756 cm', '81 36 450 720 re'],
  [1200, 1200, '[0 0 792 612]', 'q 0.45 0 0 -0.45 126 576 cm', '126 36 540 540 re'],
])('a board of %i by %i lies on the page %s', (w, h, ...parts) => {
  const file = textOf(drawingPdf(board([], w, h)));
  for (const part of parts) expect(file).toContain(part);
});

test('fills come first, and each pen has its own width and colour', () => {
  const c = '#E4572E';
  const items: BoardItem[] = [
    { k: 'marker', c, w: 10, p: [1, 2, 3, 4] },
    { k: 'eraser', c, w: 10, p: [5, 7] },
    { k: 'line', c, w: 4, p: [1, 2, 3, 4] },
    { k: 'fill', c, p: [1, 2, 11, 22] },
  ];
  expect(pageBody(board(items)).operators.split(' Q\n')).toEqual([
    'q 0.89 0.34 0.18 rg\n1 2 10 20 re\nf',
    'q 0.89 0.34 0.18 RG 1 J 1 j /GSmarker gs 24 w\n1 2 m\n3 4 l\nS',
    'q 1 1 1 RG 1 J 1 j 26 w\n5 7 m\n5.01 7 l\nS',
    'q 0.89 0.34 0.18 RG 1 J 1 j 4 w 1 2 m 3 4 l S Q',
  ]);
});

test('an unknown page is blank, and an unknown region is skipped', () => {
  const ops = [{ r: 99, c: '', f: 1 }] as const;
  expect(pageBody({ kind: 'color', page: 'dragon', ops }).operators).toBe('');
  expect(pageBody({ kind: 'color', page: 'cat', ops })).toEqual(
    pageBody({ kind: 'color', page: 'cat', ops: [] }),
  );
});

test('numbers, colours and texts are written so that they cannot break the file', () => {
  expect(pdfNumbers(1 / 3, 0.125, -0.125, -0.004, 5e-7, 2.5)).toBe('0.33 0.13 -0.12 0 0 2.5');
  expect([' ffe7a3 ', 'red', '#000 rg Q'].map(pdfColour)).toEqual(['1 0.91 0.64', '0 0 0', '0 0 0']);
  expect(pdfString('My (big) \\ cat 🐱 é\n')).toBe('(My \\(big\\) \\\\ cat  é)');
  expect(pdfString('Don’t – “stop”…')).toBe('(Don\'t - "stop"...)');
});

test.each([
  ['M0 0Q30 30 60 0', '0 0 m|20 20 40 20 60 0 c'],
  ['m10 10 20 0z5 5', '10 10 m|30 10 l|h'],
  ['M10 10h20v5H0Zl1e1 -.5', '10 10 m|30 10 l|30 15 l|0 15 l|h|20 9.5 l'],
  ['M1 1c1 0 2 1 2 2', '1 1 m|2 1 3 2 3 3 c'],
  ['7 M5 5 L', '5 5 m'],
  ['M0 0A10 10 0 0 1 20 0', '0 0 m|0 -5.52 4.48 -10 10 -10 c|15.52 -10 20 -5.52 20 0 c'],
  ['M0 0A0 10 0 0 1 20 0', '0 0 m|0 0 20 0 20 0 c'],
  ['M0 0A5 5 0 0 1 40 0', '0 0 m|0 -11.05 8.95 -20 20 -20 c|31.05 -20 40 -11.05 40 0 c'],
  ['M3 3a5 5 0 1 0 0 0', '3 3 m'],
])('the path %s', (path, operators) => {
  expect(svgPathToPdf(path).split('\n')).toEqual(operators.split('|'));
});

test.each([
  ['My cat! 🐱', 'My-cat.pdf', 'My cat.png'],
  ['🐱', 'drawing.pdf', 'drawing.png'],
  ['  ../Søren   og 猫  ', 'Søren-og-猫.pdf', 'Sren   og.png'],
  ['a'.repeat(50), `${'a'.repeat(40)}.pdf`, `${'a'.repeat(50)}.png`],
])('"%s" is saved as %s', (title, pdf, png) => {
  expect([pdfName(title), pngName(title)]).toEqual([pdf, png]);
});
