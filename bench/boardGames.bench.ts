import type { Locator, Page } from '@playwright/test';
import { Chess } from 'chess.js';
import { allMoves } from '@/features/games/board/chess/moves';
import { pickOne, seeded } from '@/foundation/random';
import { cellsOf, openCells, squareOn } from '../e2e/games/boards';
import { press } from '../e2e/support/find';
import { moveOf, position } from '../test/chess';
import { inApp, inputToPaint } from './browser';
import { atMost, median, race, type Row, type Rows } from './harness';

const LIMIT_MS = 100;

/** The positions of one random game, from its opening to its end game. */
function samplePositions(): string[] {
  const random = seeded(24);
  const game = new Chess();
  return Array.from({ length: 100 }, () => game.move(pickOne(game.moves(), random)).after);
}

function listingMoves(): Row[] {
  const fens = samplePositions();
  const ours = fens.map(position);
  const theirs = fens.map((fen) => new Chess(fen));
  const list = (turn: number) => allMoves(ours[turn % fens.length]!, ours[turn % fens.length]!.turn);
  return [
    race('Listing the legal chess moves', list, 'chess.js', (turn) => theirs[turn % fens.length]!.moves()),
  ];
}

interface Game {
  key: string;
  mode?: string;
  board: string;
  /** Makes ready for the person's next move, and gives the button that makes it. */
  next?: (page: Page, turn: number) => Promise<Locator>;
}

/** Picks up a piece, and gives its target. */
const movesOn = (board: string, moves: string[]) => async (page: Page, turn: number) => {
  const { from, to } = moveOf(moves[turn] ?? '');
  await squareOn(page, from, { board }).click();
  return squareOn(page, to, { board });
};

const TURNS = 3;

const GAMES: Game[] = [
  { key: 'chess', board: 'Chess board', next: movesOn('Chess board', ['e2e3', 'a2a3', 'h2h3']) },
  { key: 'checkers', board: 'Checkers board', next: movesOn('Checkers board', ['a3b4', 'b2a3', 'a1b2']) },
  { key: 'reversi', board: 'Reversi board' },
  { key: 'ttt', mode: '🤖 Hard', board: 'Tic-tac-toe board' },
  { key: 'c4', board: 'Connect Four board' },
  { key: 'dots', mode: 'Big', board: 'Dots and boxes' },
  { key: 'mancala', board: 'Mancala board' },
  { key: 'battleship', board: '🎯 Computer’s sea' },
];

/** The longest that the page goes without a frame, from now until the board takes taps again. */
function longestBlock(cells: Locator): Promise<number> {
  return cells.evaluateAll(async (buttons) => {
    const nextFrame = () =>
      new Promise<number>((resolve) => requestAnimationFrame(() => resolve(performance.now())));
    const waiting = () =>
      buttons.every((button) => button.isConnected && button.closest('[aria-disabled=true]'));
    let longest = 0;
    let last = await nextFrame();
    for (let framesAfter = 0; framesAfter < 2; framesAfter += waiting() ? 0 : 1) {
      const now = await nextFrame();
      longest = Math.max(longest, now - last);
      last = now;
    }
    return longest;
  });
}

const playing = ({ key, mode, board, next }: Game) =>
  inApp({ who: 'kid', route: `/games/play/${key}` }, async (page): Promise<Row[]> => {
    if (mode) await press(page, mode);
    await press(page, 'Start!');
    const paints: number[] = [];
    const blocks: number[] = [];
    for (let turn = 0; turn < TURNS; turn++) {
      const target = (await next?.(page, turn)) ?? openCells(page, board).first();
      await target.waitFor();
      paints.push(await inputToPaint(page, () => target.click()));
      blocks.push(await longestBlock(cellsOf(page, board)));
    }
    return [
      atMost(`${key}: a move, tap to paint`, median(paints), LIMIT_MS, 'ms'),
      atMost(`${key}: the computer’s turn, longest frame`, Math.max(...blocks), LIMIT_MS, 'ms'),
    ];
  });

export const rows: Rows = async () => {
  const all = listingMoves();
  for (const game of GAMES) all.push(...(await playing(game)));
  return all;
};
