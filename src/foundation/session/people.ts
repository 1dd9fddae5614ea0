import { api } from '@/foundation/server/api';
import type { Person } from './records';

export const PEOPLE_PATH = '/v1/people';

/** The answer of GET /v1/people. */
export interface PeopleAnswer {
  people: Person[];
}

export async function loadPeople(): Promise<Person[]> {
  return (await api<Partial<PeopleAnswer>>(PEOPLE_PATH)).people ?? [];
}

/** Only these can answer a "Grown-up, please". */
export const isGrownupWithPin = ({ role, has_pin }: Person): boolean => role === 'grownup' && !!has_pin;
