import { payShown } from '@/features/bank/chores/board';
import { MOST_STEPS } from '@/features/bank/chores/form';
import { SLOTS, type ChoreBody, type TickAnswer } from '@/features/bank/chores/records';
import { drop } from '../../core/bin';
import { needGrownup, needKidPin, needPerson } from '../../core/guards';
import { newId } from '../../core/ids';
import { find, needOneOf, needText, refuse } from '../../core/refuse';
import { get, post, put, type Call } from '../../core/route';
import { needWhole, personMeant } from './checks';
import { choreBoard, choresOf, plan, type ChorePlan } from './choreState';
import { payInto, takeBack } from './ledger';

function planOf({ household, body }: Call): ChorePlan {
  const chore = body<ChoreBody>();
  const title = needText(chore.title, 'Give the chore a name.');
  const person = chore.race
    ? null
    : find(household.people, needText(chore.personId, 'Say who does it.'), 'person');
  return plan(chore.id ?? newId('chore'), person?.id ?? null, {
    title,
    emoji: chore.emoji ?? '',
    tokens: needWhole(chore.tokens, 0, 1000, 'The pay'),
    days: needWhole(chore.days, 1, 127, 'The days'),
    slot: needOneOf(chore.slot, SLOTS, 'Say when it is done.'),
    steps: chore.steps?.slice(0, MOST_STEPS) ?? [],
    minutes: needWhole(chore.minutes ?? 0, 0, 240, 'The timer'),
  });
}

function editorsChores(call: Call) {
  needGrownup(call);
  return choresOf(call.household);
}

export const choreRoutes = [
  get('/v1/chores', ({ household }) => choreBoard(household)),

  post('/v1/chores/:id/done', (call): TickAnswer => {
    const { household } = call;
    const person = personMeant(call);
    needKidPin(call, 'chores');
    const { chores, lateHalf } = choreBoard(household);
    const chore = find(chores, call.params.id, 'chore');
    if (!chore.race && chore.person_id !== person.id) refuse(403, 'That’s somebody else’s chore.');
    if (!chore.today) refuse(400, 'That chore isn’t due today.');
    if (chore.done_id) refuse(409, `${household.nameOf(chore.done_by)} did that one already.`);

    const late = !!chore.late;
    const earned = payShown(chore, lateHalf);
    const payment = payInto(household, person.id, earned, chore.title, {
      kind: 'chore',
      by: call.person?.name,
    });
    const id = newId('done');
    choresOf(household).ticks.push({
      id,
      choreId: chore.id,
      personId: person.id,
      day: household.today(),
      late,
      earned,
      payment,
    });
    return { doneId: id, earned, late };
  }),

  post('/v1/chores/done/:id/undo', (call) => {
    const { household } = call;
    const caller = needPerson(call);
    const { ticks } = choresOf(household);
    const tick = find(ticks, call.params.id, 'tick');
    if (caller.role === 'kid' && (tick.personId !== caller.id || tick.day !== household.today())) {
      refuse(403, 'Ask a grown-up to undo that one.');
    }
    needKidPin(call, 'chores');
    drop(ticks, tick);
    takeBack(household, tick.payment, caller.name);
  }),

  post('/v1/chores', (call) => {
    const { plans } = editorsChores(call);
    const chore = planOf(call);
    if (call.body<ChoreBody>().id) Object.assign(find(plans.live, chore.id, 'chore'), chore);
    else plans.add(chore);
    return { id: chore.id };
  }),

  post('/v1/chores/:id/archive', (call) => {
    const { plans } = editorsChores(call);
    plans.remove(find(plans.live, call.params.id, 'chore'));
  }),

  put('/v1/chores/settings', (call) => {
    editorsChores(call).lateHalf = call.body<{ lateHalf: boolean }>().lateHalf === true;
  }),

  post('/v1/chores/templates/give', (call) => {
    const { plans, templates } = editorsChores(call);
    const { personId, id } = call.body<{ personId: string; id: string }>();
    const kid = find(call.household.kids, personId, 'kid');
    const chosen = id ? [find(templates.live, id, 'starter chore')] : templates.live;
    for (const { title, emoji, slot, tokens, given } of chosen) {
      if (given.includes(kid.id)) continue;
      given.push(kid.id);
      plans.add(plan(newId('chore'), kid.id, { title, emoji, slot, tokens }));
    }
  }),

  post('/v1/chores/templates/:id/remove', (call) => {
    const { templates } = editorsChores(call);
    templates.remove(find(templates.live, call.params.id, 'starter chore'));
  }),
];
