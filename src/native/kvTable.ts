import type { KvStore } from './kvTable.types';
import { openSqliteTable } from './sqliteTable';

export const openTable: () => Promise<KvStore> = openSqliteTable;
