import type { OpenGuardedPicture, UseGuardedFile } from './guardedFile.types';

export const useGuardedFile: UseGuardedFile = (uri, headers) => ({ uri, headers });

export const openGuardedPicture: OpenGuardedPicture = null;
