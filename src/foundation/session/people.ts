import { peek } from '@/foundation/offline/offline';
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

/** As the last answer had them. */
export async function peekPeople(): Promise<Person[] | null> {
  return (await peek<Partial<PeopleAnswer>>(PEOPLE_PATH))?.people ?? null;
}

/** Only these can answer a "Grown-up, please". */
export const isGrownupWithPin = ({ role, has_pin }: Person): boolean => role === 'grownup' && !!has_pin;
