import { api, post } from '@/foundation/server/api';
import { path } from '@/foundation/server/path';
import { useLoad } from '@/foundation/ui/hooks/useLoad';
import type { IouBook, IouPair, NewIou } from './records';

export const useBook = (grownup: boolean) =>
  useLoad(grownup ? 'iou' : null, () => api<IouBook>('/v1/bank/iou'));
export const addIou = (iou: NewIou) => post('/v1/bank/iou', iou);
export const markPaid = (id: string) => post(path`/v1/bank/iou/${id}/paid`);
export const markNotPaid = (id: string) => post(path`/v1/bank/iou/${id}/paid`, { paid: false });
export const removeIou = (id: string) => post(path`/v1/bank/iou/${id}/remove`);
export const settle = (pair: IouPair) => post('/v1/bank/iou/settle', { a: pair.owes, b: pair.owed });
