import { clock } from '@/foundation/clock/clock';
import { uploadFile } from '@/native/fileUpload';
import { onForeground } from '@/native/foreground';
import { whenIdle } from '@/native/idle';
import { openTable } from '@/native/kvTable';
import { network } from '@/native/network';
import { secureStore } from '@/native/secureStore';
import { oneTabAtATime } from '@/native/tabLock';
import { appHeader } from './appHeader';
import { createClient } from './client';

/** The app's one client. Features reach it through `api.ts` and `offline.ts`. */
export const client = createClient({
  network,
  secureStore,
  oneTabAtATime,
  openTable,
  uploadFile,
  onForeground,
  whenIdle,
  appHeader,
  clock,
  now: clock.now,
});
