import { between, pairsOf, type Point } from '../kit/points';
import { arcToCurves } from './arcToCurves';
import { pdfNumbers } from './pdfText';

const COMMANDS = /[MLHVCQAZ][^MLHVCQAZ]*/gi;
const NUMBERS = /-?(?:\d+\.?\d*|\.\d+)(?:e[+-]?\d+)?/g;
/** How many numbers each command reads at a time. */
const READS: Record<string, number> = { M: 2, L: 2, H: 1, V: 1, C: 6, Q: 4, A: 7 };

/** Writes path operators, and tracks the current point as SVG does. */
function createPen() {
  const operators: string[] = [];
  let current: Point = [0, 0];
  let subpathStart = current;

  function write(operator: string, points: Point[]) {
    operators.push(`${pdfNumbers(...points.flat())} ${operator}`);
    current = points.at(-1) ?? current;
  }

  function draw(command: string, numbers: number[], relative: boolean) {
    const [dx, dy] = relative ? current : [0, 0];
    const pointsFrom = (index: number) =>
      pairsOf(numbers.slice(index)).map(([x, y]): Point => [x + dx, y + dy]);
    const [first = 0] = numbers;
    switch (command) {
      case 'M':
        write('m', pointsFrom(0));
        subpathStart = current;
        break;
      case 'H':
        write('l', [[first + dx, current[1]]]);
        break;
      case 'V':
        write('l', [[current[0], first + dy]]);
        break;
      case 'Q': {
        const [pull = current, end = current] = pointsFrom(0);
        write('c', [between(current, pull, 2 / 3), between(end, pull, 2 / 3), end]);
        break;
      }
      case 'A': {
        const [rx = 0, ry = 0, rotation = 0, large, sweep] = numbers;
        const [end = current] = pointsFrom(5);
        const curves = arcToCurves(...current, rx, ry, rotation, !!large, !!sweep, ...end);
        for (const curve of curves) write('c', pairsOf(curve));
        break;
      }
      default:
        write(command === 'C' ? 'c' : 'l', pointsFrom(0));
    }
  }

  function close() {
    operators.push('h');
    current = subpathStart;
  }

  return { operators, draw, close };
}

/** The PDF operators for an SVG path, one to a line. */
export function svgPathToPdf(path: string): string {
  const pen = createPen();
  for (const text of path.match(COMMANDS) ?? []) {
    const command = text.charAt(0).toUpperCase();
    const reads = READS[command];
    if (!reads) {
      pen.close();
      continue;
    }
    const numbers = (text.match(NUMBERS) ?? []).map(Number);
    for (let index = 0; index + reads <= numbers.length; index += reads) {
      // Further points after a move are lines.
      const repeated = command === 'M' && index > 0 ? 'L' : command;
      pen.draw(repeated, numbers.slice(index, index + reads), !text.startsWith(command));
    }
  }
  return pen.operators.join('\n');
}
