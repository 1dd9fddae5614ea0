import type { UseGuardedFile } from './guardedFile.types';

export const useGuardedFile: UseGuardedFile = (uri, headers) => ({ uri, headers });
