import { CHORE_RULES } from '@/features/bank/chores/offline';
import { COUNTDOWN_RULES } from '@/features/calendar/countdowns/offline';
import { EVENT_RULES } from '@/features/calendar/offline';
import { SHOPPING_RULES } from '@/features/dinner/shopping/offline';
import { HOUSE_RULES } from '@/features/household/care/offline';
import { GARDEN_RULES } from '@/features/household/garden/offline';
import { LIST_RULES } from '@/features/household/lists/offline';
import { NOTE_RULES } from '@/features/household/notes/offline';
import { BOOK_RULES } from '@/features/media/books/offline';
import { ALARM_RULES } from '@/features/timers/alarms/offline';
import type { OfflineRule } from '@/foundation/offline/rule';
import { PLAY_RULES } from '@/kits/games/play/offline';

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
