import { Fragment, use, useId, useLayoutEffect, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { create } from 'zustand';
import { FocusContext } from '../hooks/useFocused';
import { LeaveGuardContext } from '../edit/useUnsaved';
import type { PortalHostProps } from './Portal.types';

const usePortals = create<Record<string, ReactNode>>(() => ({}));

/** Draws its children in the host. React Native has no portals, so the screen's contexts are carried across. */
export function Portal({ children }: { children: ReactNode }) {
  const id = useId();
  const focused = use(FocusContext);
  const guard = use(LeaveGuardContext);

  useLayoutEffect(() => {
    usePortals.setState({
      [id]: (
        <FocusContext value={focused}>
          <LeaveGuardContext value={guard}>{children}</LeaveGuardContext>
        </FocusContext>
      ),
    });
  });
  useLayoutEffect(() => () => usePortals.setState(({ [id]: _closed, ...open }) => open, true), [id]);
  return null;
}

export function PortalHost({ covered, children }: PortalHostProps) {
  return (
    <>
      <View style={s.screens} aria-hidden={covered}>
        {children}
      </View>
      <Portals />
    </>
  );
}

function Portals() {
  return (
    <View style={[StyleSheet.absoluteFill, s.portals]}>
      {Object.entries(usePortals()).map(([id, content]) => (
        <Fragment key={id}>{content}</Fragment>
      ))}
    </View>
  );
}

const s = StyleSheet.create({
  screens: { flex: 1 },
  portals: { pointerEvents: 'box-none' },
});
