import type { ScriptUpdates } from '@/native/scriptUpdates.types';
import { simulatedScripts } from './simulatedAndroid';

export const scriptUpdates: ScriptUpdates | null = globalThis.pretendAndroid
  ? simulatedScripts(globalThis.pretendAndroid.scripts)
  : null;
