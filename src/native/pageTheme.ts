import type { PageTheme } from './pageTheme.types';

export const pageTheme: PageTheme = { paint() {}, wasDark: () => false };
