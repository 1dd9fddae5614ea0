import { HUE } from '@/foundation/ui/colors';
import { ellipseBetween, inPaintOrder, paintColour, rectanglesOf, rectBetween } from '../board/look';
import { NOTE_BAND, NOTE_TEXT_SIZE, noteLayout } from '../board/notes';
import { OUTLINE_WIDTH, outlinesOf, pageByKey, type ColouringPage } from '../colouring/pages';
import { PAGE_BOX } from '../colouring/shapes';
import { pathOf } from '../kit/points';
import type { BoardData, BoardItem, Box, ColourData, ColourOp, NoteItem, Points } from '../records';
import { paintWidth } from '../surface/pieces';
import { pdfColour, pdfNumber, pdfNumbers, pdfString } from './pdfText';
import { svgPathToPdf } from './svgPathToPdf';

/** How far along its tangent a quarter circle's control point lies, in radii. */
const QUARTER_HANDLE = 0.5523;
const ROUND_ENDS = '1 J 1 j';

/** The same as `svgPathToPdf` of the stroke's path, without writing and reading that text first. */
function strokeLines(points: Points): string {
  if (points.length <= 2) return svgPathToPdf(pathOf(points));
  const lines: string[] = [];
  for (let index = 0; index + 1 < points.length; index += 2) {
    lines.push(`${pdfNumber(points[index] ?? 0)} ${pdfNumber(points[index + 1] ?? 0)} ${index ? 'l' : 'm'}`);
  }
  return lines.join('\n');
}

function ellipseLines(corners: Points): string[] {
  const { cx, cy, rx, ry } = ellipseBetween(corners);
  const a = QUARTER_HANDLE * rx;
  const b = QUARTER_HANDLE * ry;
  return [
    `${pdfNumbers(cx + rx, cy)} m`,
    `${pdfNumbers(cx + rx, cy + b, cx + a, cy + ry, cx, cy + ry)} c`,
    `${pdfNumbers(cx - a, cy + ry, cx - rx, cy + b, cx - rx, cy)} c`,
    `${pdfNumbers(cx - rx, cy - b, cx - a, cy - ry, cx, cy - ry)} c`,
    `${pdfNumbers(cx + a, cy - ry, cx + rx, cy - b, cx + rx, cy)} c`,
    'h',
  ];
}

function noteLines(note: NoteItem, boxWidth: number): string[] {
  const { x, y, width, height, lines } = noteLayout(note, boxWidth);
  const card = `${pdfColour(note.c)} rg ${pdfNumbers(x, y, width, height)} re f`;
  const band = `/GSnote gs 0 0 0 rg ${pdfNumbers(x, y, width, NOTE_BAND.height)} re f`;
  // The page is drawn upside down, so each line of text is flipped back.
  const texts = lines.map(
    (line) =>
      `BT /F1 ${NOTE_TEXT_SIZE} Tf 1 0 0 -1 ${pdfNumbers(line.x, line.y)} Tm ${pdfString(line.text)} Tj ET`,
  );
  return [`q ${card} ${band} Q`, `q ${pdfColour(HUE.ink)} rg`, ...texts, 'Q'];
}

function itemLines(item: BoardItem, boxWidth: number): string[] {
  if (item.k === 'note') return noteLines(item, boxWidth);
  if (item.k === 'fill') {
    const rectangles = rectanglesOf(item.p).map(
      ([left, top, right, bottom]) => `${pdfNumbers(left, top, right - left, bottom - top)} re`,
    );
    return [`q ${pdfColour(item.c)} rg`, ...rectangles, 'f Q'];
  }

  const seeThrough = item.k === 'marker' ? ' /GSmarker gs' : '';
  const pen = `q ${pdfColour(paintColour(item))} RG ${ROUND_ENDS}${seeThrough} ${pdfNumber(paintWidth(item.k, item.w))} w`;
  if (item.k === 'line') return [`${pen} ${strokeLines(item.p).replace('\n', ' ')} S Q`];
  if (item.k === 'circle') return [pen, ...ellipseLines(item.p), 'S Q'];
  if (item.k !== 'rect') return [pen, strokeLines(item.p), 'S Q'];
  const { x, y, width, height } = rectBetween(item.p);
  return [`${pen} ${pdfNumbers(x, y, width, height)} re S Q`];
}

function colouringLines(page: ColouringPage, ops: readonly ColourOp[]): string[] {
  const regions = page.regions.map(({ d, rule }) => ({
    path: svgPathToPdf(d),
    byRule: rule === 'evenodd' ? '*' : '',
  }));

  function opLines(op: ColourOp): string[] {
    const region = regions[op.r];
    if (!region) return [];
    const { path, byRule } = region;
    if ('f' in op) return [`q ${pdfColour(op.c)} rg`, path, `f${byRule} Q`];
    const clippedPen = `W${byRule} n ${pdfColour(op.c)} RG ${ROUND_ENDS} ${pdfNumber(op.w)} w`;
    return ['q', path, clippedPen, strokeLines(op.p), 'S Q'];
  }

  return [
    ...ops.flatMap(opLines),
    `q ${pdfColour(HUE.ink)} RG ${OUTLINE_WIDTH} w ${ROUND_ENDS}`,
    ...outlinesOf(page).flatMap((d) => [svgPathToPdf(d), 'S']),
    'Q',
  ];
}

/** A drawing's size and its operators, in its own units. */
export function pageBody(data: BoardData | ColourData): Box & { operators: string } {
  if (data.kind === 'board') {
    const lines = inPaintOrder(data.items).flatMap((item) => itemLines(item, data.w));
    return { w: data.w, h: data.h, operators: lines.join('\n') };
  }
  const page = pageByKey(data.page);
  return { ...PAGE_BOX, operators: page ? colouringLines(page, data.ops).join('\n') : '' };
}
