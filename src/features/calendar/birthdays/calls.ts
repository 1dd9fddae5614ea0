import { api, post } from '@/foundation/server/api';
import { path } from '@/foundation/server/path';
import { overNewestIn } from '@/foundation/ui/edit/newest';
import { useSwr } from '@/foundation/ui/hooks/useLoad';
import { BIRTHDAYS } from './offline';
import type { AddedPerson, BirthDate, BirthdayCard, BirthdaysInfo } from './records';

export const loadBirthdays = () => api<BirthdaysInfo>(BIRTHDAYS);
export const useBirthdays = () => useSwr<BirthdaysInfo>(BIRTHDAYS);

const bodyOf = ({ id, name, month, day, year = null }: AddedPerson): AddedPerson => ({
  id,
  name,
  month,
  day,
  year,
});
const loadBodies = async () => (await loadBirthdays()).birthdays.map(bodyOf);

/** Adds somebody who isn't in the family, or changes them since they were opened as `start`. */
export async function saveBirthday(start: AddedPerson, person: AddedPerson) {
  const { id, ...body } = await overNewestIn(bodyOf(start), bodyOf(person), loadBodies);
  return post(id ? path`/v1/birthdays/people/${id}/edit` : '/v1/birthdays/people', body);
}
export const removeBirthday = (id: string) => post(path`/v1/birthdays/people/${id}/remove`);
export const saveMemberBirthday = (id: string, date: BirthDate) =>
  post(path`/v1/birthdays/members/${id}`, date);
export const saveReminders = (remind: number[]) => post('/v1/birthdays/settings', { remind });

export const sendBirthdayCard = (shareId: string, card: BirthdayCard) =>
  post(path`/v1/birthdays/${shareId}/card`, { ...card, theme: 'birthday', emoji: '🎂' });
/** Null goes back to their own name. */
export const saveNickname = (shareId: string, nickname: string | null) =>
  post(path`/v1/birthdays/${shareId}/nickname`, { nickname });
