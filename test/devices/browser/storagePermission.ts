import type { AskForStorage } from '@/native/storagePermission.types';

/** The person always says yes. */
export const askForStorage: AskForStorage = async () => {
  const listing = globalThis.pretendFrame?.photos;
  if (listing?.status === 'permission') listing.status = 'ok';
};
