import { daysBetween, nextDay } from '@/foundation/clock/days';
import { dayRule } from '@/foundation/offline/dayRule';
import { answersId, byId, patchOf, quoted, setsAgain, type OfflineRule } from '@/foundation/offline/rule';
import { DEFAULT_EMOJI, type CountdownsAnswer, type CountdownSave } from './records';

export const COUNTDOWNS = '/v1/countdowns';

export const COUNTDOWN_DAY = dayRule<CountdownsAnswer>(COUNTDOWNS, ({ list }, { ymd }) => ({
  list: list
    .map((one) => {
      const next = nextDay(one.day, one.yearly, ymd);
      return { ...one, next, days: daysBetween(ymd, next) };
    })
    .filter(({ days }) => days >= 0)
    .sort((a, b) => a.days - b.days),
}));

export const COUNTDOWN_RULES: OfflineRule[] = [
  {
    re: /^\/v1\/countdowns$/,
    label: (body) => `Countdown ${quoted(body.name)}`,
    needs: 'name',
    ...answersId,
    patch: patchOf<CountdownsAnswer, Pick<CountdownSave, 'day'> & Partial<CountdownSave>>(
      COUNTDOWNS,
      (answer, { body, local }) => {
        const id = body.id || local;
        const old = byId(answer.list, id);
        if (old && !body.id) return;
        answer.list = answer.list.filter((entry) => entry !== old);

        const yearly = Boolean(body.yearly);
        const next = nextDay(body.day, yearly, answer.today);
        if (next < answer.today) return;
        answer.list.push({
          id,
          name: (body.name ?? '').trim(),
          emoji: body.emoji ?? DEFAULT_EMOJI,
          day: body.day,
          yearly,
          next,
          days: daysBetween(answer.today, next),
          canEdit: old?.canEdit ?? true,
        });
        answer.list.sort((a, b) => a.days - b.days || a.name.localeCompare(b.name));
      },
    ),
    replaces: setsAgain,
  },
];
