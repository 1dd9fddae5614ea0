import { createContext, use } from 'react';

export const FocusContext = createContext(true);

/** False while another screen lies on top of the caller's. App-wide layers are always in focus. */
export const useFocused = (): boolean => use(FocusContext);
