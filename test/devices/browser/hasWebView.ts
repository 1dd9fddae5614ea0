import { android } from './android';

export const hasWebView = (): boolean => !!android;
