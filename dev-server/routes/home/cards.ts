/*
 * Runs the family's greeting cards: sending, showing on a shared screen, marking as seen, deleting
 * and bringing back. A card starts with seenAt null, which is what makes it wait, and the first
 * seen call stamps it. Deleted cards stay in the household's Bin, so a restore can find them.
 * Cards leave through shown, which swaps the sender's id for a canDelete flag that fits the person
 * asking.
 */
import {
  LONGEST_MESSAGE,
  LONGEST_NAME,
  type CardDraft,
  type CardFace,
  type GreetingCard,
} from '@/features/home/cards/records';
import { THEMES } from '@/features/home/cards/themes';
import { Bin } from '../../core/bin';
import { DAY, iso } from '../../core/clock';
import { mayChange, needPerson } from '../../core/guards';
import type { Household, Member } from '../../core/household';
import { newId } from '../../core/ids';
import { find, needOneOf, needText, refuse } from '../../core/refuse';
import { get, post, type Call } from '../../core/route';
import { perHousehold } from '../../core/state';
import { DAD, MOM, NORA } from '../../demo';
import { photosOf } from '../media/photoStore';

/**
 * canDelete is left out because it depends on who is looking, so it can't be stored with the card.
 */
interface Row extends Omit<GreetingCard, 'canDelete'> {
  /** Missing for a card from another family. */
  senderId?: string;
}

const THEME_KEYS = THEMES.map(({ key }) => key);

function samples(household: Household): Row[] {
  // Samples count as seen from the moment they were sent, so none of them pops up as waiting.
  const seen = (days: number, card: CardFace, { id: senderId }: Member): Row => {
    const at = iso(household.now() - days * DAY);
    return { ...card, id: newId('card'), at, seenAt: at, senderId };
  };
  const praise = 'You were wonderful in the school play!';
  return [
    seen(5, { theme: 'hello', message: 'Back by six. Soup is on the stove.' }, MOM),
    seen(2, { theme: 'proud', to: NORA.name, message: praise, from: DAD.name }, DAD),
  ];
}

/** Oldest first. */
const cardsOf = perHousehold((household) => new Bin(household.isDemo ? samples(household) : []));

/** Leaves a card waiting for the household's kitchen screens. */
export function deliverCard(household: Household, draft: CardDraft, senderId?: string): void {
  // The draft is spread first, so the id, time and unseen state set here win over anything the
  // draft carries.
  cardsOf(household).add({ ...draft, id: newId('card'), at: iso(household.now()), seenAt: null, senderId });
}

/**
 * The sender's id is taken out before the card is sent, yet still read from the row to work out
 * canDelete.
 */
function shown(call: Call, row: Row): GreetingCard {
  const { senderId: _senderId, ...card } = row;
  return { ...card, canDelete: mayChange(call.person, row.senderId) };
}

/**
 * The caller picks the list to search: delete passes the live cards and restore the deleted ones,
 * so a card can't be deleted twice or restored while live.
 */
function needOwn(call: Call<'id'>, rows: Row[]): Row {
  const card = find(rows, call.params.id, 'card');
  return mayChange(call.person, card.senderId)
    ? card
    : refuse(403, 'Only who sent it, or a grown-up, can do that.');
}

export const cardRoutes = [
  get('/v1/cards', (call) => ({
    cards: cardsOf(call.household)
      .live.map((card) => shown(call, card))
      .reverse(),
  })),

  get('/v1/cards/next', (call) => {
    // Devices that are not shared get null here. Rows are kept oldest first, so find picks the
    // card that has waited longest.
    const waiting = call.shared && cardsOf(call.household).live.find(({ seenAt }) => !seenAt);
    return { card: waiting ? shown(call, waiting) : null };
  }),

  post('/v1/cards', (call) => {
    const sender = needPerson(call);
    const { theme, emoji = '', to = '', message, from = '', photoId } = call.body<CardDraft>();
    // The checked draft is built field by field, so extra fields in the body are dropped. Only a
    // grown-up may choose the name a card is signed with; for others it is their own.
    const draft = {
      theme: needOneOf(theme, THEME_KEYS, 'Pick a kind of card.'),
      emoji,
      photoId: photoId ? find(photosOf(call.household).photos, photoId, 'photo').id : null,
      to: to.slice(0, LONGEST_NAME),
      message: needText(message, 'Write a message first.').slice(0, LONGEST_MESSAGE),
      from: sender.role === 'grownup' ? from.slice(0, LONGEST_NAME) : sender.name,
    };
    deliverCard(call.household, draft, sender.id);
  }),

  post('/v1/cards/:id/seen', ({ household, params, now }) => {
    // ??= keeps the first time when several screens report the same card. Searching all rows also
    // lets a card be marked after it was deleted.
    find(cardsOf(household).all, params.id, 'card').seenAt ??= iso(now);
  }),

  post('/v1/cards/:id/delete', (call) => {
    const cards = cardsOf(call.household);
    cards.remove(needOwn(call, cards.live));
  }),

  post('/v1/cards/:id/restore', (call) => {
    const cards = cardsOf(call.household);
    cards.restore(needOwn(call, cards.deleted));
  }),
];
