import type { HouseholdPhrases } from '@/shell/loops/records';
import { get } from '../../core/route';
import { alarmsOf } from '../timers/alarms';
import { beatOf } from '../timers/beat/races';

export const phraseRoutes = [
  get('/v1/tts/phrases', ({ household }): HouseholdPhrases => ({
    beat: beatOf(household).games.flatMap(({ intro, go, voice }) =>
      [intro, go].flatMap((text) => (text ? [{ text, voice }] : [])),
    ),
    alarms: alarmsOf(household)
      .filter(({ enabled }) => enabled)
      .map(({ at, label }) => ({ at, label })),
  })),
];
