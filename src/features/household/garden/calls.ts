import { post } from '@/foundation/server/api';
import { path } from '@/foundation/server/path';
import { useSwr } from '@/foundation/ui/hooks/useLoad';
import { NOTE_MS } from '../kit/writes';
import type { GardenPage, LogBody, PlantBody, PlantStatus, SettingsBody } from './records';

export const useGarden = () => useSwr<GardenPage>('/v1/garden', { noteMs: NOTE_MS });

export const savePlant = (plant: PlantBody) => post('/v1/garden/plants', plant);
export const setPlantStatus = (id: string, status: PlantStatus) =>
  post(path`/v1/garden/plants/${id}/status`, { status });

export const addLogLine = (line: LogBody) => post('/v1/garden/log', line);
export const deleteLogLine = (id: string) => post(path`/v1/garden/log/${id}/delete`);

export const saveSettings = (settings: SettingsBody) => post('/v1/garden/settings', settings);
