import type { Launcher } from './launcher.types';

const refuse = () => Promise.reject(new Error('A browser opens no other apps.'));

export const launcher: Launcher = { openPage: refuse, openApp: refuse };
