import { CHORE_DAY, CHORE_RULES } from '@/features/bank/chores/offline';
import { COMPUTER_DAY } from '@/features/bank/time/offline';
import { BIRTHDAY_DAY } from '@/features/calendar/birthdays/offline';
import { COUNTDOWN_DAY, COUNTDOWN_RULES } from '@/features/calendar/countdowns/offline';
import { EVENT_RULES } from '@/features/calendar/offline';
import { PANTRY_DAY } from '@/features/dinner/pantry/offline';
import { SHOPPING_RULES } from '@/features/dinner/shopping/offline';
import { HOME_DAY } from '@/features/home/today/offline';
import { WEATHER_DAY } from '@/features/home/weather/offline';
import { HOUSE_DAY, HOUSE_RULES } from '@/features/household/care/offline';
import { GARDEN_RULES } from '@/features/household/garden/offline';
import { LIST_RULES } from '@/features/household/lists/offline';
import { NOTE_RULES } from '@/features/household/notes/offline';
import { STORAGE_DAY } from '@/features/household/storage/offline';
import { BOOK_RULES } from '@/features/media/books/offline';
import { ALARM_RULES } from '@/features/timers/alarms/offline';
import { ROUTINE_DAY } from '@/features/timers/routines/offline';
import type { DayRule } from '@/foundation/offline/dayRule';
import type { OfflineRule } from '@/foundation/offline/rule';
import { GAMES_DAY, PLAY_RULES } from '@/kits/games/play/offline';

/** Every write that works without a network. */
export const RULES: readonly OfflineRule[] = [
  ...CHORE_RULES,
  ...LIST_RULES,
  ...ALARM_RULES,
  ...NOTE_RULES,
  ...HOUSE_RULES,
  ...GARDEN_RULES,
  ...EVENT_RULES,
  ...COUNTDOWN_RULES,
  ...SHOPPING_RULES,
  ...BOOK_RULES,
  ...PLAY_RULES,
];

/** Every answer that changes overnight, other than in its `today`. */
export const DAY_RULES: readonly DayRule[] = [
  HOME_DAY,
  WEATHER_DAY,
  CHORE_DAY,
  COMPUTER_DAY,
  HOUSE_DAY,
  STORAGE_DAY,
  PANTRY_DAY,
  BIRTHDAY_DAY,
  COUNTDOWN_DAY,
  ROUTINE_DAY,
  GAMES_DAY,
];
