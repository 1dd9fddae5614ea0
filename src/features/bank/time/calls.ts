import { api } from '@/foundation/server/api';
import { path } from '@/foundation/server/path';
import { bankWrite } from '@/kits/money/calls';
import type { Approval } from '@/kits/money/records';
import type { ComputerTimeKid, PcDay, ReadingMode, ReadingResult } from './records';

export const getScreenNow = () => api<{ kids?: ComputerTimeKid[] }>('/v1/bank/screen/now');
export const getPcLog = (kidId: string) => api<PcDay>(path`/v1/bank/${kidId}/pc-log`);

export const startComputer = () => bankWrite('/v1/bank/screen/start');
export const stopComputer = () => bankWrite<{ mins: number }>('/v1/bank/screen/stop');
export const buyMinutes = (mins: number) => bankWrite('/v1/bank/screen/buy', { mins });
export const adjustMinutes = (mins: number) => bankWrite('/v1/bank/screen/adjust', { mins });
export const grantFinish = () => bankWrite('/v1/bank/screen/finish');

export const startReading = (mode: ReadingMode) => bankWrite('/v1/bank/reading/start', { mode });
export const cancelReading = () => bankWrite('/v1/bank/reading/cancel');
export const approveReading = (ok?: Approval) => bankWrite<ReadingResult>('/v1/bank/reading/approve', ok);
