import type { Launcher } from '@/native/launcher.types';
import { android } from './android';

async function open(name: string) {
  if (!android) throw new Error('No launcher');
  android.opened.push(name);
}

export const launcher: Launcher = { openPage: open, openApp: open };
