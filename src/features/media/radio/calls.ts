import { api, post } from '@/foundation/server/api';
import { path } from '@/foundation/server/path';
import type { StationForm, StationList } from './records';

export const loadStations = () => api<StationList>('/v1/music');

export const saveStation = (form: StationForm) => post<StationList>('/v1/music/stations', form);
export const deleteStation = (id: string) => post<StationList>(path`/v1/music/stations/${id}/delete`);
export const restoreStarterStations = () => post<StationList>('/v1/music/starter');
