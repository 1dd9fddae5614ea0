import { AUDIT_DETAIL_KEYS } from '@/features/admin/audit/records';
import type { OpenCall, Route } from '../../../core/route';
import type { Grant } from '../../../core/tokens';
import { ACTIONS, type Body } from './actions';
import { logActivity, signature } from './log';

/** Writes that change nothing of the family's, or that are logged where they are made. */
const NO_CHANGE = /^\/v1\/(auth|push|home|assistant|find)\b/;

/** Only what the screen shows is kept, so no PIN, password or key gets into the log. */
function detailOf(body: Body): Body {
  const shown = Object.entries(body).filter(([key]) => AUDIT_DETAIL_KEYS.includes(key));
  return { name: body.title ?? body.text, ...Object.fromEntries(shown) };
}

function logWrite(
  { method, path }: Route,
  call: OpenCall<string>,
  caller: Grant | undefined,
  answer: unknown,
) {
  // A sign-in, a turn or a support session is logged for whoever it lets in.
  const { accessToken = '' } = (answer ?? {}) as { accessToken?: string };
  const grant = call.world.tokens.peek(accessToken) ?? caller;
  if (!grant) return;

  const body = call.body<Body>();
  const rule = ACTIONS[`${method} ${path}`] ?? ACTIONS[path];
  const action = typeof rule === 'function' ? rule(body, grant) : rule;
  if (action) logActivity(grant.household, action, signature(grant), detailOf(body));
  else if (grant.kind === 'support' && !NO_CHANGE.test(path))
    logActivity(grant.household, 'support_request', signature(grant), { route: path });
}

/** The same route, with each write that goes through added to the household's activity log. */
export function withActivityLog(route: Route): Route {
  if (route.method === 'GET') return route;
  return {
    ...route,
    handle(call, grant) {
      function logged(answer: unknown) {
        logWrite(route, call, grant, answer);
        return answer;
      }
      const result = route.handle(call, grant);
      return result instanceof Promise ? result.then(logged) : logged(result);
    },
  };
}
