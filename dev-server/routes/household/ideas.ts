/*
 * Keeps a household's ideas, newest first, and serves the routes to add, mark and delete them.
 * Anyone who gets through to the route can add one, while marking takes a grown-up. Deleting is
 * open to the sender for a short while, which mineNow decides both for the page and for the delete
 * route.
 */
import type { Idea, IdeasAnswer } from '@/features/household/ideas/records';
import { IDEA_STATES } from '@/features/household/ideas/states';
import { drop } from '../../core/bin';
import { DAY, iso, MINUTE } from '../../core/clock';
import { needGrownup } from '../../core/guards';
import { newId } from '../../core/ids';
import { find, needOneOf, needText } from '../../core/refuse';
import { get, post, type Call } from '../../core/route';
import { perHousehold } from '../../core/state';
import { DAD, NORA, THEO } from '../../demo';

/**
 * mineNow depends on the caller and the time, so it is worked out per request and not stored.
 */
type Row = Omit<Idea, 'mineNow'>;

const SECOND_THOUGHTS_MS = 10 * MINUTE;
const STATES = IDEA_STATES.map(({ state }) => state);

const ideasOf = perHousehold((household): Row[] => {
  const idea = (daysAgo: number, who: string, text: string, more?: Partial<Row>): Row => ({
    id: newId('idea'),
    text,
    state: 'new',
    via: 'typed',
    who,
    createdAt: iso(household.now() - daysAgo * DAY),
    note: null,
    ...more,
  });
  if (!household.isDemo) return [];
  return [
    idea(1, THEO.name, 'A dinosaur roar when the timer ends', { via: 'voice' }),
    idea(4, NORA.name, 'Show how many sleeps until camp', {
      state: 'planned',
      note: 'Countdowns can do this!',
    }),
    idea(20, DAD.name, 'Remind us which bin goes out tonight', { state: 'done' }),
  ];
});

/**
 * A call without a person goes by the name of its device. The same function fills who on a new
 * idea, which is what lets mineNow compare the two.
 */
const nameOf = ({ person, device }: Call) => person?.name ?? device?.name ?? '';

/**
 * Both must hold: the same name and an age under ten minutes. At exactly ten minutes the chance is
 * over.
 */
const mineNow = (call: Call, idea: Row) =>
  idea.who === nameOf(call) && call.now - Date.parse(idea.createdAt) < SECOND_THOUGHTS_MS;

export const ideaRoutes = [
  get('/v1/ideas', (call): IdeasAnswer => ({
    ideas: ideasOf(call.household).map((idea) => ({ ...idea, mineNow: mineNow(call, idea) })),
    canMark: call.role === 'grownup',
  })),

  post('/v1/ideas', (call) => {
    const text = needText(call.body<Idea>().text, 'Type or say your idea first.');
    // The sender and the time come from the call and not from the body.
    const added = { id: newId('idea'), text, who: nameOf(call), createdAt: iso(call.now) };
    ideasOf(call.household).unshift({ ...added, state: 'new', via: 'typed', note: null });
  }),

  post('/v1/ideas/:id', (call) => {
    needGrownup(call);
    const idea = find(ideasOf(call.household), call.params.id, 'idea');
    idea.state = needOneOf(call.body<Idea>().state, STATES, 'Pick one of the states.');
  }),

  post('/v1/ideas/:id/delete', (call) => {
    const ideas = ideasOf(call.household);
    const idea = find(ideas, call.params.id, 'idea');
    // The grown-up check is skipped for one's own fresh idea; otherwise it applies.
    if (!mineNow(call, idea)) needGrownup(call);
    drop(ideas, idea);
  }),
];
