import { carryDrafts } from '@/features/drawing/kit/drafts';
import { carryRestOver } from './rest/restState';

/** Call this before the app restarts: it comes back as it was, and with what somebody was drawing. */
export async function carryOver(): Promise<void> {
  await Promise.all([carryRestOver(), carryDrafts()]);
}
