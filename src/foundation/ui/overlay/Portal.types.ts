import type { ReactNode } from 'react';

export interface PortalHostProps {
  /** While covered, keyboards and screen readers cannot reach the children. */
  covered: boolean;
  children: ReactNode;
}
