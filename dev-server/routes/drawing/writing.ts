import { CHARS, SETS } from '@/features/drawing/writing/letters';
import { withTry } from '@/features/drawing/writing/progress';
import type { WritingStat, WritingTry } from '@/features/drawing/writing/records';
import { DAY, HOUR, MINUTE } from '../../core/clock';
import { find, needNumber, needOneOf, refuse } from '../../core/refuse';
import { get, post, type Call } from '../../core/route';
import { perHousehold } from '../../core/state';
import { IVY } from '../../demo';

const IVYS_STARS = { A: 3, B: 2, C: 3, D: 1 };

/** Each person's rows, by their id. */
const writingOf = perHousehold((household) => {
  const rowsOf = new Map<string, WritingStat[]>();
  if (!household.isDemo) return rowsOf;
  for (const [n, [ch, stars]] of Object.entries(IVYS_STARS).entries()) {
    const finished = { set: 'upper', ch, stars, slips: 0, ms: MINUTE } as const;
    rowsOf.set(IVY.id, withTry(rowsOf.get(IVY.id) ?? [], finished, household.now() - DAY + n * MINUTE));
  }
  return rowsOf;
});

/** A kid practises only as themselves. */
function writerId(call: Call, id: unknown): string {
  const writer = find(call.household.people, id, 'person');
  return call.role === 'kid' && writer.id !== call.person?.id
    ? refuse(403, 'That’s somebody else’s.')
    : writer.id;
}

export const writingRoutes = [
  get('/v1/writing/stats', (call) => ({
    chars: writingOf(call.household).get(writerId(call, call.query.person)) ?? [],
  })),

  post('/v1/writing/tries', (call) => {
    const body = call.body<WritingTry>();
    const wrong = 'That isn’t a finished letter.';
    const set = needOneOf(body.set, SETS, wrong);
    const finished: WritingTry = {
      set,
      ch: needOneOf(
        body.ch,
        CHARS[set].map(({ ch }) => ch),
        wrong,
      ),
      stars: needNumber(body.stars, 1, 3, wrong),
      slips: needNumber(body.slips, 0, Infinity, wrong),
      ms: needNumber(body.ms, 0, HOUR, wrong),
    };
    // A try without a person is not recorded.
    if (!body.personId) return;
    const rowsOf = writingOf(call.household);
    const id = writerId(call, body.personId);
    rowsOf.set(id, withTry(rowsOf.get(id) ?? [], finished, call.now));
  }),
];
