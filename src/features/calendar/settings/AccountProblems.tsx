import { Err } from '@/foundation/ui/text';
import { useSyncOverview } from '../sync/calls';

/** Which iPhone and Google calendars can't be read, beside the way to them. */
export function AccountProblems() {
  const { data } = useSyncOverview();
  const broken = data?.accounts.flatMap(({ id, label, problem, calendars }) => [
    { id, name: label, problem },
    ...calendars,
  ]);
  return broken?.map(({ id, name, problem }) => !!problem && <Err key={id} msg={`${name}: ${problem}`} />);
}
