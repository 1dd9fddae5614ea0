import { memoryTable } from '@/foundation/offline/table';

const table = memoryTable();

export const openTable = async () => table;
