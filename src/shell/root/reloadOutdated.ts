import { MINUTE_MS } from '@/foundation/clock/units';
import { reloadApp } from '@/native/reloadApp';
import { carryOver } from '../restart';
import { inUse } from '../screenUse';

/** A page this young runs the newest version, which another reload would not mend. */
const YOUNG_MS = MINUTE_MS;

/**
 * A browser's page that stays open over several releases asks for scripts that the site no longer has. For such a
 * failure, this reloads the page, unless somebody would lose something by it.
 */
export async function reloadOutdated(failure: unknown): Promise<void> {
  const { request: script } = (failure ?? {}) as { request?: unknown };
  if (typeof script !== 'string' || performance.now() < YOUNG_MS) return;
  const answer = await fetch(script, { cache: 'no-store' }).catch(() => null);
  if (answer?.status !== 404 || inUse()) return;
  await carryOver();
  await reloadApp('a newer site');
}
