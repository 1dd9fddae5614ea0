import { calendarPath } from '@/features/calendar/calls';
import type { CalendarPage } from '@/features/calendar/records';
import { api } from '@/foundation/server/api';
import type { HouseholdPhrases } from './records';

export const loadDays = (from: string, to: string) => api<CalendarPage>(calendarPath(from, to));

export const loadPhrases = () => api<HouseholdPhrases>('/v1/tts/phrases');
