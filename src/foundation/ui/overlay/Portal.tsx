import { Component, Fragment, use, useId, useLayoutEffect, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { create } from 'zustand';
import { SessionContext } from '@/foundation/session/session';
import { FocusContext } from '../hooks/useFocused';
import { LeaveGuardContext } from '../edit/useUnsaved';

const usePortals = create<Record<string, ReactNode>>(() => ({}));

/** Draws its children in the host. React Native has no portals, so the screen's contexts are carried across. */
export function Portal({ children }: { children: ReactNode }) {
  const id = useId();
  const focused = use(FocusContext);
  const guard = use(LeaveGuardContext);
  const session = use(SessionContext);
  const [crash, setCrash] = useState<Error>();
  // Thrown here it reaches the screen's guard; in the host it would take the whole app down.
  if (crash) throw crash;

  useLayoutEffect(() => {
    usePortals.setState({
      [id]: (
        <SessionContext value={session}>
          <FocusContext value={focused}>
            <LeaveGuardContext value={guard}>
              <CrashRelay onCrash={setCrash}>{children}</CrashRelay>
            </LeaveGuardContext>
          </FocusContext>
        </SessionContext>
      ),
    });
  }, [id, session, focused, guard, children]);
  useLayoutEffect(() => () => usePortals.setState(({ [id]: _closed, ...open }) => open, true), [id]);
  return null;
}

class CrashRelay extends Component<{ onCrash: (crash: Error) => void; children: ReactNode }> {
  override state = { failed: false };

  static getDerivedStateFromError() {
    return { failed: true };
  }

  override componentDidCatch(crash: Error) {
    this.props.onCrash(crash);
  }

  override render() {
    return this.state.failed ? null : this.props.children;
  }
}

export function PortalHost({ children }: { children: ReactNode }) {
  return (
    <>
      {children}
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
  portals: { pointerEvents: 'box-none' },
});
