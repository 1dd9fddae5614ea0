/*
 * Records who owes whom among the grown-ups and nets the open lines of two people into one sum.
 * Each household has a single list, newest first; a line is added at the front and later only
 * stamped as paid, reopened or removed, never deleted, so open lines and history are two filters
 * over the same list. The routes call `needGrownup` before they look up or change a line.
 */
import { MOST_CENTS } from '@/features/bank/iou/book';
import type { ClosedIou, IouBook, IouPair, NewIou, OpenIou } from '@/features/bank/iou/records';
import { sumOf } from '@/foundation/sum';
import { DAY, iso } from '../../core/clock';
import { needGrownup } from '../../core/guards';
import type { Household } from '../../core/household';
import { newId } from '../../core/ids';
import { find, refuse } from '../../core/refuse';
import { get, post, type Call } from '../../core/route';
import { perHousehold } from '../../core/state';
import { DAD, MOM } from '../../demo';
import { needWhole } from './checks';

type Iou = OpenIou & ClosedIou;

function lineOf(household: Household, iou: Partial<NewIou>, addedBy: string, at: number): Iou {
  const owes = find(household.grownups, iou.owes, 'grown-up');
  const owed = find(household.grownups, iou.owed, 'grown-up');
  if (owes === owed) refuse(400, 'Pick two different grown-ups.');
  return {
    id: newId('iou'),
    owes: owes.id,
    owesName: owes.name,
    owed: owed.id,
    owedName: owed.name,
    cents: needWhole(iou.cents, 1, MOST_CENTS, 'The cents'),
    note: iou.note || null,
    at: iso(at),
    addedBy,
  };
}

/** Newest first. */
const iousOf = perHousehold((household): Iou[] => {
  if (!household.isDemo) return [];
  const now = household.now();
  return [
    lineOf(household, { owes: MOM.id, owed: DAD.id, cents: 1250 }, DAD.name, now - DAY),
    lineOf(
      household,
      { owes: DAD.id, owed: MOM.id, cents: 4200, note: 'Groceries' },
      MOM.name,
      now - 3 * DAY,
    ),
  ];
});

const isOpen = (iou: Iou) => !iou.paidAt && !iou.removedAt;

function isBetween({ owes, owed }: Pick<Iou, 'owes' | 'owed'>, a?: string, b?: string): boolean {
  return (owes === a && owed === b) || (owes === b && owed === a);
}

function pairsOf(open: Iou[]): IouPair[] {
  // Keeps a line only if it is the first between its two people, in either direction, so that a
  // pair is netted once.
  const firsts = open.filter((iou) => open.find((other) => isBetween(other, iou.owes, iou.owed)) === iou);
  return firsts.map(({ owes, owed }) => {
    const lines = open.filter((iou) => isBetween(iou, owes, owed));
    // Seen from the side of whoever owes in the first line. For the demo lines, 1250 one way and
    // 4200 the other give −2950, so the sides are swapped and the pair reads 2950. Lines that
    // cancel out stay as a pair with 0 cents.
    const net = sumOf(lines, (iou) => (iou.owes === owes ? iou.cents : -iou.cents));
    return {
      ...(net < 0 ? { owes: owed, owed: owes } : { owes, owed }),
      cents: Math.abs(net),
      lines: lines.length,
    };
  });
}

/**
 * Also the guard of the routes that use it, so they call it before anything else.
 */
const paidNow = (call: Call) => ({ paidAt: iso(call.now), paidBy: needGrownup(call).name });

export const iouRoutes = [
  get('/v1/bank/iou', (call): IouBook => {
    needGrownup(call);
    const ious = iousOf(call.household);
    const open = ious.filter(isOpen);
    return {
      people: call.household.grownups.map(({ id, name }) => ({ id, name })),
      pairs: pairsOf(open),
      open,
      history: ious.filter((iou) => !isOpen(iou)),
    };
  }),

  post('/v1/bank/iou', (call) => {
    const { name } = needGrownup(call);
    // `lineOf` refuses bad input before the list changes, and `addedBy` comes from the caller, not
    // from the body.
    iousOf(call.household).unshift(lineOf(call.household, call.body<NewIou>(), name, call.now));
  }),

  post('/v1/bank/iou/:id/paid', (call) => {
    const paid = paidNow(call);
    const iou = find(iousOf(call.household), call.params.id, 'IOU');
    if (iou.removedAt) refuse(409, 'That one was removed.');
    // Only a literal `false` reopens the line; a missing value marks it paid.
    Object.assign(iou, call.body<{ paid: boolean }>().paid === false ? { paidAt: null, paidBy: null } : paid);
  }),

  post('/v1/bank/iou/:id/remove', (call) => {
    const removed = { removedAt: iso(call.now), removedBy: needGrownup(call).name };
    // Only open lines are searched, so a paid one has to be reopened before it can be removed.
    Object.assign(find(iousOf(call.household).filter(isOpen), call.params.id, 'IOU'), removed);
  }),

  post('/v1/bank/iou/settle', (call) => {
    const paid = paidNow(call);
    const { a, b } = call.body<{ a: string; b: string }>();
    for (const iou of iousOf(call.household))
      if (isOpen(iou) && isBetween(iou, a, b)) Object.assign(iou, paid);
  }),
];
