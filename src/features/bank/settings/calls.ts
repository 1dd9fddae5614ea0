import { post } from '@/foundation/server/api';
import { path } from '@/foundation/server/path';
import type { MoneySettings } from '@/kits/money/records';
import { kidBody, type PersonRow } from './draft';

export const postSettings = (settings: MoneySettings) => post('/v1/bank/settings', settings);
export const postRow = (row: PersonRow) => post(path`/v1/bank/kids/${row.id}`, kidBody(row));
export const switchGrownups = (on: boolean) => post('/v1/bank/grownups', { on });
