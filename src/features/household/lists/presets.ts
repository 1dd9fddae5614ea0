import { familyClock } from '@/foundation/clock/familyTime';
import { HOUR_MS } from '@/foundation/clock/units';
import { t } from '@/foundation/language/t';
import { atFrom, dayFrom } from '../kit/due';

type Preset = readonly [value: string | null, label: string];

const SATURDAY = 6;

export function duePresets(): Preset[] {
  const toSaturday = SATURDAY - familyClock().weekday || 7;
  return [
    [null, t('No date')],
    [dayFrom(0), t('Today')],
    [dayFrom(1), t('Tomorrow')],
    [dayFrom(toSaturday), t('Saturday')],
    [dayFrom(7), t('Next week')],
  ];
}

export function reminderPresets(openedAt: number): Preset[] {
  return [
    [null, t('No reminder')],
    [new Date(openedAt + HOUR_MS).toISOString(), t('In 1 hour')],
    [atFrom(0, 18, 0), t('Tonight 6 pm')],
    [atFrom(1, 8, 0), t('Tomorrow 8 am')],
    [atFrom(1, 15, 30), t('Tomorrow 3:30 pm')],
  ];
}

/** Normalises a moment to the presets' ISO form, so that the two can be compared as text. */
export function asPreset(moment: string | null): string | null {
  return moment && new Date(moment).toJSON();
}
