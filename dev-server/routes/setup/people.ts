import type { FamilyPerson, PinRuleSet } from '@/setup/family/people/records';
import { needGrownup, needNewPin, needOwnPhone, RULED_AREAS } from '../../core/guards';
import type { Member } from '../../core/household';
import { newId } from '../../core/ids';
import { find, needText } from '../../core/refuse';
import { get, post, type Call } from '../../core/route';
import { invitesOf } from './accounts';

function rowOf({ world, household, role }: Call, person: Member): FamilyPerson {
  const { id, name, pin, pics, color = null, shareName = null, account } = person;
  const row = { id, name, role: person.role, has_pin: !!pin, pics: !!pics, color, shareName };
  if (role !== 'grownup') return row;

  const email = account?.email ?? null;
  if (person.role === 'grownup') {
    return { ...row, email, has_login: !!account, invited: invitesOf(world).has(person) };
  }
  const paired = household.devices.filter(({ owner, revokedAt }) => owner === person && !revokedAt);
  const pcs = paired.filter(({ kind }) => kind === 'pc').length;
  return { ...row, email, own_login: !!account, phones: paired.length - pcs, pcs };
}

function kidToChange(call: Call<'id'>): Member {
  needGrownup(call);
  return find(call.household.kids, call.params.id, 'kid');
}

function personToRename(call: Call<'id'>): Member {
  needOwnPhone(call);
  return find(call.household.people, call.params.id, 'person');
}

export const peopleRoutes = [
  get('/v1/people', (call) => ({ people: call.household.people.map((person) => rowOf(call, person)) })),

  post('/v1/people', (call) => {
    needGrownup(call);
    const { name, pin } = call.body<Member>();
    const kid: Member = { id: newId('person'), role: 'kid', name: needText(name, 'Type their name.') };
    if (pin !== undefined) kid.pin = needNewPin(pin);
    call.household.people.push(kid);
    return rowOf(call, kid);
  }),

  get('/v1/people/pin-rules', ({ household }) => household.settings.pinRules),

  post('/v1/people/pin-rules', (call) => {
    needGrownup(call);
    const { pinRules } = call.household.settings;
    for (const area of RULED_AREAS) pinRules[area] = call.body<PinRuleSet>()[area] ?? pinRules[area];
    return pinRules;
  }),

  post('/v1/people/:id/name', (call) => {
    personToRename(call).name = needText(call.body<Member>().name, 'Type a name.');
  }),

  post('/v1/people/:id/share-name', (call) => {
    const shareName = call.body<Member>().shareName?.trim() || null;
    personToRename(call).shareName = shareName;
    return { shareName };
  }),

  post('/v1/people/:id/pin', (call) => {
    const kid = kidToChange(call);
    kid.pin = needNewPin(call.body<Member>().pin);
    for (const grant of call.world.tokens.live()) {
      if (grant.kind === 'turn' && grant.person === kid) call.world.tokens.end(grant);
    }
  }),

  post('/v1/people/:id/picture-pin', (call) => {
    kidToChange(call).pics = call.body<{ on: boolean }>().on === true;
  }),

  post('/v1/people/:id/own-login/off', (call) => {
    const kid = kidToChange(call);
    delete kid.account;
    call.world.tokens.endAll(({ person, device }) => person === kid && !device);
  }),
];
