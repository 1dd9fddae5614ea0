import { createContext, use, useState, type CSSProperties, type ReactNode } from 'react';
import { createPortal } from 'react-dom';
import type { PortalHostProps } from './Portal.types';

const Host = createContext<HTMLElement | null>(null);

export function Portal({ children }: { children: ReactNode }) {
  const host = use(Host);
  return host && createPortal(children, host);
}

export function PortalHost({ covered, children }: PortalHostProps) {
  const [host, setHost] = useState<HTMLElement | null>(null);
  return (
    <Host value={host}>
      <div inert={covered} style={SCREENS}>
        {children}
      </div>
      <div ref={setHost} style={PORTALS} />
    </Host>
  );
}

const SCREENS: CSSProperties = { display: 'flex', flexDirection: 'column', flex: 1, minHeight: 0, zIndex: 0 };
const PORTALS: CSSProperties = { position: 'absolute', inset: 0, overflow: 'hidden', pointerEvents: 'none' };
