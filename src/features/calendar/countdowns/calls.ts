import { post } from '@/foundation/server/api';
import { path } from '@/foundation/server/path';
import { useSwr } from '@/foundation/ui/hooks/useLoad';
import type { CountdownSave, CountdownsAnswer } from './records';

export const useCountdowns = () => useSwr<CountdownsAnswer>('/v1/countdowns');

export const saveCountdown = ({ id, name, emoji, day, yearly }: CountdownSave) =>
  post('/v1/countdowns', { id, name, emoji, day, yearly });
export const deleteCountdown = (id: string) => post(path`/v1/countdowns/${id}/delete`);
export const restoreCountdown = (id: string) => post(path`/v1/countdowns/${id}/restore`);
