import { askForPin, needOwnPhone, WRONG_PIN } from '../../core/guards';
import type { Member } from '../../core/household';
import { find, refuse } from '../../core/refuse';
import { openPost, post, type Call } from '../../core/route';
import type { World } from '../../core/world';
import { disconnect } from '../connectors/apps';

export interface Credentials {
  email: string;
  password: string;
}

interface PinBody {
  personId: string;
  pin: string;
}

export function checkCredentials(world: World, { email, password }: Partial<Credentials>) {
  const holder = world.accountOf(String(email));
  if (!holder || holder.person.account?.password !== password)
    refuse(401, 'That email or password isn’t right.');
  return holder;
}

function checkPin(person: Member | undefined, pin: unknown): void {
  if (!person?.pin || person.pin !== pin) refuse(401, WRONG_PIN);
}

function grownupByPin(call: Call): Member {
  const { personId, pin } = call.body<PinBody>();
  const grownup = find(call.household.grownups, personId, 'grown-up');
  checkPin(grownup, pin);
  return grownup;
}

function startTurn({ world, grant, household, device, shared, role }: Call, person: Member, proven: boolean) {
  if (!shared && role !== 'grownup') refuse(403, 'Turns are taken on a kitchen screen.');
  return { accessToken: world.tokens.grantOn(grant, 'turn', { household, person, device }, proven) };
}

export const authRoutes = [
  openPost('/v1/auth/login', ({ world, body }) => world.tokens.signIn(checkCredentials(world, body()))),

  openPost('/v1/auth/refresh', ({ world, body }) =>
    world.tokens.refresh(body<{ refreshToken: string }>().refreshToken ?? refuse(400, 'No refresh token.')),
  ),

  post('/v1/auth/logout', ({ world, grant }) => world.tokens.end(grant)),

  post('/v1/auth/logout-all', (call) => {
    const grownup = needOwnPhone(call);
    call.world.tokens.endAll(({ person }) => person === grownup);
    disconnect(call.household, ({ person }) => person === grownup);
  }),

  post('/v1/auth/kid', (call) => {
    const { personId, pin } = call.body<PinBody>();
    const kid = find(call.household.kids, personId, 'kid');
    if (pin) checkPin(kid, pin);
    else if (call.household.settings.pinRules.all) askForPin(kid, 'all');
    return startTurn(call, kid, !!pin);
  }),

  post('/v1/auth/kid/confirm', ({ person, grant, body }) => {
    checkPin(person, body<PinBody>().pin);
    grant.proven = true;
  }),

  post('/v1/auth/grownup-turn', (call) => startTurn(call, grownupByPin(call), true)),

  post('/v1/auth/screen-unlock', (call) => void grownupByPin(call)),
];
