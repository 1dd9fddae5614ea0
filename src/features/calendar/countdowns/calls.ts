import { daysBetween, nextDay } from '@/foundation/clock/days';
import { familyToday } from '@/foundation/clock/familyTime';
import { peek } from '@/foundation/offline/offline';
import { api, post } from '@/foundation/server/api';
import { path } from '@/foundation/server/path';
import { overNewestIn } from '@/foundation/ui/edit/newest';
import { useLoad } from '@/foundation/ui/hooks/useLoad';
import type { CountdownSave, CountdownsAnswer } from './records';

const COUNTDOWNS = '/v1/countdowns';

/** Offline, the answer can be days old. */
function asOfToday(answer: CountdownsAnswer): CountdownsAnswer {
  const today = familyToday();
  if (answer.today >= today) return answer;
  const list = answer.list.map((one) => {
    const next = nextDay(one.day, one.yearly, today);
    return { ...one, next, days: daysBetween(today, next) };
  });
  return { list: list.filter(({ days }) => days >= 0).sort((a, b) => a.days - b.days), today };
}

const loadCountdowns = () => api<CountdownsAnswer>(COUNTDOWNS).then(asOfToday);
const savedCountdowns = () => peek<CountdownsAnswer>(COUNTDOWNS).then((copy) => copy && asOfToday(copy));
export const useCountdowns = () => useLoad(COUNTDOWNS, loadCountdowns, { copy: savedCountdowns });

const bodyOf = ({ id, name, emoji, day, yearly }: CountdownSave): CountdownSave => ({
  id,
  name,
  emoji,
  day,
  yearly,
});
const loadBodies = async () => (await loadCountdowns()).list.map(bodyOf);

/** `start` is the countdown as it was opened. */
export const saveCountdown = async (start: CountdownSave, countdown: CountdownSave) =>
  post(COUNTDOWNS, await overNewestIn(bodyOf(start), bodyOf(countdown), loadBodies));
export const deleteCountdown = (id: string) => post(path`/v1/countdowns/${id}/delete`);
export const restoreCountdown = (id: string) => post(path`/v1/countdowns/${id}/restore`);
