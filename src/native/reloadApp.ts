import { reloadAppAsync } from 'expo';
import type { ReloadApp } from './reloadApp.types';

export const reloadApp: ReloadApp = reloadAppAsync;
