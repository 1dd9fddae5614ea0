import { familyToday } from '@/foundation/clock/familyTime';
import { peek } from '@/foundation/offline/offline';
import { api, post } from '@/foundation/server/api';
import { path } from '@/foundation/server/path';
import { overNewestIn } from '@/foundation/ui/edit/newest';
import { useLoad } from '@/foundation/ui/hooks/useLoad';
import { asOf } from './next';
import type { AddedPerson, BirthDate, BirthdayCard, BirthdaysInfo } from './records';

const BIRTHDAYS = '/v1/birthdays';

const asOfToday = (info: BirthdaysInfo) => asOf(familyToday(), info);

export const loadBirthdays = () => api<BirthdaysInfo>(BIRTHDAYS).then(asOfToday);
const savedBirthdays = () => peek<BirthdaysInfo>(BIRTHDAYS).then((copy) => copy && asOfToday(copy));
export const useBirthdays = () => useLoad(BIRTHDAYS, loadBirthdays, { copy: savedBirthdays });

const bodyOf = ({ id, name, month, day, year }: AddedPerson): AddedPerson => ({ id, name, month, day, year });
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
