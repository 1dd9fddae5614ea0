import {
  createContext,
  use,
  useLayoutEffect,
  useReducer,
  useState,
  type CSSProperties,
  type ReactNode,
} from 'react';
import { createPortal } from 'react-dom';

const Host = createContext<HTMLElement | null>(null);

export function Portal({ children }: { children: ReactNode }) {
  const host = use(Host);
  const [mounted, mount] = useReducer(() => true, false);
  // React would put an overlay that opens within another in front of it in the document, and so beneath it.
  useLayoutEffect(mount, [mount]);
  return host && mounted && createPortal(children, host);
}

export function PortalHost({ children }: { children: ReactNode }) {
  const [host, setHost] = useState<HTMLElement | null>(null);
  return (
    <Host value={host}>
      {children}
      <div ref={setHost} style={PORTALS} />
    </Host>
  );
}

const PORTALS: CSSProperties = { position: 'absolute', inset: 0, overflow: 'hidden', pointerEvents: 'none' };
