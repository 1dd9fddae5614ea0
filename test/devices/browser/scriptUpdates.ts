import type { ScriptUpdates } from '@/native/scriptUpdates.types';
import { android } from './android';
import { simulatedScripts } from './simulatedAndroid';

export const scriptUpdates: ScriptUpdates | null = android ? simulatedScripts(android.scripts) : null;
