import type { OpenInstaller } from './installer.types';

export const openInstaller: OpenInstaller = null;
