import { api } from '@/foundation/server/api';
import { path } from '@/foundation/server/path';
import { bankWrite } from '@/kits/money/calls';
import { SCREEN_NOW } from './offline';
import type { ComputerTimeKid, PcDay } from './records';

export const getScreenNow = () => api<{ kids?: ComputerTimeKid[] | null }>(SCREEN_NOW);
export const getPcLog = (kidId: string) => api<PcDay>(path`/v1/bank/${kidId}/pc-log`);

export const startComputer = () => bankWrite('/v1/bank/screen/start');
export const stopComputer = () => bankWrite<{ mins: number }>('/v1/bank/screen/stop');
export const buyMinutes = (mins: number) => bankWrite('/v1/bank/screen/buy', { mins });
export const adjustMinutes = (mins: number) => bankWrite('/v1/bank/screen/adjust', { mins });
export const grantFinish = () => bankWrite('/v1/bank/screen/finish');
