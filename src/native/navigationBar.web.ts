import type { NavigationBar } from './navigationBar.types';

export const navigationBar: NavigationBar | null = null;
