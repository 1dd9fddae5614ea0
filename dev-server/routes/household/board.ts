/*
 * Serves a board of chores on which people have cards in columns, with the order kept in a sort
 * number. Adding and moving go through needMover, while editing, deleting and restoring need the
 * stricter needOwner. Removed cards stay in the household's Bin, so both restore routes can bring
 * them back. A route checks first and changes afterwards, so a refused call leaves the board as it
 * was.
 */
import {
  COLS,
  type BoardCard,
  type BoardPage,
  type CardChanges,
  type Col,
} from '@/features/household/board/records';
import { Bin } from '../../core/bin';
import { needGrownup } from '../../core/guards';
import type { Household } from '../../core/household';
import { newId } from '../../core/ids';
import { dayOrNone, find, needOneOf, needText, refuse } from '../../core/refuse';
import { get, post, type Call } from '../../core/route';
import { perHousehold } from '../../core/state';
import { DAD, MOM, NORA, THEO } from '../../demo';
import { namedRows, needOwner, peopleOnPage } from './checks';

const NO_TITLE = 'Say what needs doing.';

function sampleCards(household: Household): BoardCard[] {
  const rows: [{ id: string }, Col, string, Partial<BoardCard>?][] = [
    [
      MOM,
      'todo',
      'Renew the passports',
      { note: 'The photos are in the desk drawer.', due: household.today(12) },
    ],
    [MOM, 'todo', 'Call the dentist', { due: household.today(-1) }],
    [MOM, 'doing', 'Plan Ivy’s party', { note: 'Eight guests, dinosaur cake', due: household.today(4) }],
    [MOM, 'done', 'Pay the water bill', { due: household.today(-2) }],
    [DAD, 'todo', 'Fix the back gate'],
    [DAD, 'doing', 'Sort the garage'],
    [NORA, 'todo', 'Practice for the recital', { due: household.today(1) }],
    [NORA, 'doing', 'Science fair poster', { note: 'Needs the graph and a title' }],
    [NORA, 'done', 'Thank-you card for Grandma'],
    [THEO, 'todo', 'Build the birdhouse'],
  ];
  // The position in the list becomes the sort number. The extras are spread last, so a due day
  // given there replaces the null.
  return rows.map(([person, col, title, more], sort) => {
    return { id: newId('card'), person_id: person.id, title, due: null, col, sort, ...more };
  });
}

const boardOf = perHousehold((household) => new Bin(household.isDemo ? sampleCards(household) : []));

/** Last among the open cards, first among the done. */
function sortIn(household: Household, col: Col): number {
  // Deleted cards and other people's cards count too, so a restored card comes back with a number
  // no newer card has taken.
  const sorts = boardOf(household).all.map((card) => card.sort);
  // With the sample numbers 0 to 9, a new open card gets 10, the first one moved to done gets -1
  // and the next -2. The 0 keeps both sums finite on an empty board.
  return col === 'done' ? Math.min(0, ...sorts) - 1 : Math.max(0, ...sorts) + 1;
}

/** Adding and moving are open to everybody but a kid on somebody else's board. */
function needMover({ role, person }: Call, ownerId: string): void {
  // A kid who is not known by person matches no owner and is refused as well.
  if (role === 'kid' && person?.id !== ownerId) refuse(403, 'That’s somebody else’s board.');
}

/**
 * Looks among the live cards only, so a deleted card can't be moved or edited until it is
 * restored.
 */
const cardIn = ({ household, params }: Call<'id'>) => find(boardOf(household).live, params.id, 'card');
const personIn = (call: Call) => find(call.household.people, call.body<CardChanges>().personId, 'person');

function restore(call: Call, cards: BoardCard[]): void {
  // All owners are checked before anything is restored, so one card that isn't allowed stops the
  // whole batch instead of leaving it half done.
  for (const card of cards) needOwner(call, card.person_id);
  boardOf(call.household).restore(...cards);
}

export const boardRoutes = [
  get('/v1/board', ({ household }): BoardPage => ({
    people: peopleOnPage(household),
    cards: boardOf(household).live,
  })),

  post('/v1/board/cards', (call) => {
    const owner = personIn(call);
    needMover(call, owner.id);
    const { id } = boardOf(call.household).add({
      id: newId('card'),
      person_id: owner.id,
      title: needText(call.body<CardChanges>().title, NO_TITLE),
      note: '',
      due: null,
      col: 'todo',
      sort: sortIn(call.household, 'todo'),
    });
    return { id };
  }),

  post('/v1/board/cards/:id/move', (call) => {
    const card = cardIn(call);
    needMover(call, card.person_id);
    card.col = needOneOf(call.body<BoardCard>().col, COLS, 'There is no such column.');
    // The column has to be set first, because sortIn picks the top or the bottom by it.
    card.sort = sortIn(call.household, card.col);
  }),

  post('/v1/board/cards/:id', (call) => {
    const card = cardIn(call);
    const { title, note = '', due, personId } = call.body<CardChanges>();
    needOwner(call, card.person_id);
    // Handing a card to somebody takes a grown-up, even when the person named already owns it.
    if (personId) needGrownup(call);
    // The new values are all worked out before Object.assign runs, so an empty title changes
    // nothing. A note missing from the body clears the old one.
    Object.assign(card, {
      title: needText(title, NO_TITLE),
      note: note.trim(),
      due: dayOrNone(due),
      person_id: personId ? personIn(call).id : card.person_id,
    });
  }),

  post('/v1/board/cards/:id/delete', (call) => {
    const card = cardIn(call);
    needOwner(call, card.person_id);
    boardOf(call.household).remove(card);
  }),

  post('/v1/board/cards/:id/restore', (call) =>
    restore(call, [find(boardOf(call.household).all, call.params.id, 'card')]),
  ),

  post('/v1/board/clear-done', (call) => {
    const owner = personIn(call);
    needOwner(call, owner.id);
    const board = boardOf(call.household);
    // filter makes a separate list, so the cards are still at hand for the answer after they leave
    // the board.
    const done = board.live.filter((card) => card.person_id === owner.id && card.col === 'done');
    board.remove(...done);
    // These ids are what the board's restore route takes in its body, which makes clearing easy to
    // undo.
    return { ids: done.map((card) => card.id) };
  }),

  post('/v1/board/restore', (call) => restore(call, namedRows(call, boardOf(call.household).deleted))),
];
