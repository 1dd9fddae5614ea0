import type { ComponentType } from 'react';
import type { WebPageProps } from './WebPage.types';

/** The browser has no web view: see `hasWebView`. */
export const WebPage: ComponentType<WebPageProps> = () => null;
