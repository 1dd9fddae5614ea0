import { createHash } from 'node:crypto';
import { IANAZone } from 'luxon';
import {
  SHORTEST_PASSWORD,
  type Proof,
  type SignupBody,
  type SignupCheck,
} from '@/setup/entry/signup/records';
import { HOUR, iso, MINUTE } from '../../core/clock';
import { needOwnPhone } from '../../core/guards';
import type { Household, Member } from '../../core/household';
import { newCode, newId, newSecret } from '../../core/ids';
import { find, needText, refuse } from '../../core/refuse';
import { openGet, openPost, post, type Call, type OpenCall } from '../../core/route';
import { perWorld } from '../../core/state';
import type { World } from '../../core/world';
import { FAMILY } from '../../demo';
import type { Credentials } from '../session/auth';

const CHALLENGE_LIFE_MS = 10 * MINUTE;
const INVITE_LIFE_MS = 48 * HOUR;

interface Invite {
  code: string;
  household: Household;
  until: number;
}

/** A test may change `bits`, which counts for the challenges given out from then on. */
export const signupWorkOf = perWorld(() => ({ bits: 16, open: new Map<string, SignupCheck>() }));

/** One invite for each person: a new one ends the old. */
export const invitesOf = perWorld(() => new Map<Member, Invite>());

function needProof({ world, now }: OpenCall, proof: Proof | undefined): void {
  const { open } = signupWorkOf(world);
  const check = open.get(proof?.challenge ?? '');
  if (!proof || !check || now >= Date.parse(check.expires)) refuse(400, 'That took too long. Try again.');
  open.delete(check.challenge);
  const digest = createHash('sha256').update(`${proof.challenge}:${proof.nonce}`).digest();
  if (Math.clz32(digest.readUInt32BE()) < check.bits) refuse(400, 'The sign-up check failed. Try again.');
}

function newAccount(world: World, body: Partial<Credentials>): Credentials {
  const email = needText(body.email, 'Type your email.').toLowerCase();
  const { password = '' } = body;
  if (!/^\S+@\S+\.\S+$/.test(email)) refuse(400, 'That doesn’t look like an email address.');
  if (password.length < SHORTEST_PASSWORD) refuse(400, 'The password needs 12 or more characters.');
  if (world.accountOf(email)) refuse(409, 'That email already has an account.');
  return { email, password };
}

function addGrownup(household: Household, name: string, account?: Credentials): Member {
  const person: Member = { id: newId('person'), name, role: 'grownup', account };
  household.people.push(person);
  return person;
}

function invite({ world, household, now }: Call, person: Member) {
  if (person.account) refuse(409, `${person.name} can already sign in.`);
  const code = newCode(12);
  invitesOf(world).set(person, { code, household, until: now + INVITE_LIFE_MS });
  return { code };
}

export const accountRoutes = [
  openGet('/v1/auth/signup-check', ({ world, now }): SignupCheck => {
    const { bits, open } = signupWorkOf(world);
    const check = { challenge: newSecret(), bits, expires: iso(now + CHALLENGE_LIFE_MS) };
    open.set(check.challenge, check);
    return check;
  }),

  openPost('/v1/auth/signup', (call) => {
    const { world } = call;
    const body = call.body<SignupBody>();
    needProof(call, body.check);
    if (body.website) refuse(400, 'That didn’t work. Try again.');
    const familyName = needText(body.householdName, 'Type a family name.');
    const name = needText(body.name, 'Type your name.');
    const account = newAccount(world, body);
    const household = world.addHousehold(
      familyName,
      body.tz && IANAZone.isValidZone(body.tz) ? body.tz : FAMILY.tz,
    );
    return world.tokens.signIn({ household, person: addGrownup(household, name, account) });
  }),

  post('/v1/invites/grownup', (call) => {
    needOwnPhone(call);
    const { personId, name } = call.body<{ personId: string; name: string }>();
    const person = personId
      ? find(call.household.grownups, personId, 'grown-up')
      : addGrownup(call.household, needText(name, 'Type their name.'));
    return invite(call, person);
  }),

  post('/v1/people/:id/invite', (call) => {
    needOwnPhone(call);
    if (!call.body<{ confirm13: boolean }>().confirm13) refuse(400, 'An own sign-in is for 13 and older.');
    return invite(call, find(call.household.kids, call.params.id, 'kid'));
  }),

  openPost('/v1/auth/accept-invite', ({ world, body, now }) => {
    const { code, ...credentials } = body<Credentials & { code: string }>();
    const [person, { household }] =
      [...invitesOf(world)].find(([, open]) => open.code === code && now < open.until) ??
      refuse(400, 'That invite isn’t right, or it has run out.');
    person.account = newAccount(world, credentials);
    invitesOf(world).delete(person);
    return world.tokens.signIn({ household, person });
  }),
];
