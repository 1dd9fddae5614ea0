import { bankWrite } from './calls';
import type { Approval } from './records';

export type ReadingMode = 'alone' | 'brother';

export interface ReadingState {
  running?: { startedAt: string | number; mode: ReadingMode } | null;
  earnedToday: number;
}

export interface ReadingResult {
  earned: number;
  mins: number;
  capped: boolean;
}

export const startReading = (mode: ReadingMode) => bankWrite('/v1/bank/reading/start', { mode });
export const cancelReading = () => bankWrite('/v1/bank/reading/cancel');
export const approveReading = (ok?: Approval) => bankWrite<ReadingResult>('/v1/bank/reading/approve', ok);
