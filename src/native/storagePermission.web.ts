import type { AskForStorage } from './storagePermission.types';

export const askForStorage: AskForStorage = () => Promise.resolve();
