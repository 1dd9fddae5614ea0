import type { ReloadApp } from './reloadApp.types';

export const reloadApp: ReloadApp = async () => window.location.reload();
