import { useEffect, useMemo, useRef, useState, type ReactNode } from 'react';
import { useNavigation, usePathname } from 'expo-router';
import { usePreventRemove } from 'expo-router/react-navigation';
import { useSession } from '@/foundation/session/session';
import { keepAddress, warnBeforeClosing } from '@/native/back';
import { Btn } from '../Btn';
import { useAction } from '../hooks/useAction';
import { useUntakenBack } from '../hooks/useBack';
import { useFocused } from '../hooks/useFocused';
import { Row } from '../layout';
import { goBack } from '../navigation';
import { Dialog } from '../overlay/Dialog';
import { P } from '../text';
import { useTheme } from '../theme';
import { LeaveGuardContext, type Save, type ScreenLeaveGuard } from './useUnsaved';

/** Wraps each screen, and stops navigation away from it while any of its cards has unsaved changes. */
export function LeaveGuard({ children }: { children: ReactNode }) {
  const navigation = useNavigation();
  const signedIn = !!useSession().me;
  const [saves, setSaves] = useState<Save[]>([]);
  const [heldLeave, setHeldLeave] = useState<(() => void) | null>(null);
  // A ref, because the leave that follows `letGo` comes before the next draw.
  const released = useRef(false);
  const guarding = saves.length > 0 && signedIn;

  const guard = useMemo<ScreenLeaveGuard>(
    () => ({
      watch(save) {
        setSaves((all) => [...all, save]);
        return () => setSaves((all) => all.filter((other) => other !== save));
      },
      letGo() {
        released.current = true;
      },
    }),
    [],
  );

  usePreventRemove(guarding, ({ data }) => {
    const leave = () => navigation.dispatch(data.action);
    if (released.current) leave();
    else setHeldLeave(() => leave);
  });
  useEffect(() => (guarding ? warnBeforeClosing() : undefined), [guarding]);

  function leave() {
    guard.letGo();
    setHeldLeave(null);
    heldLeave?.();
  }

  return (
    <LeaveGuardContext value={guard}>
      {children}
      {guarding && <HistoryGuard />}
      {heldLeave && <SaveQuestion saves={saves} onLeave={leave} onStay={() => setHeldLeave(null)} />}
    </LeaveGuardContext>
  );
}

/** The browser moves its address before the router can object, so its Back is turned into our own. */
function HistoryGuard() {
  const path = usePathname();
  const focused = useFocused();
  useUntakenBack((source) => {
    if (source === 'history') goBack();
    return source === 'history';
  });
  // Not every browser lets a Back be called off, and none does twice in a row.
  useEffect(() => (focused ? keepAddress(path, goBack) : undefined), [focused, path]);
  return null;
}

function SaveQuestion({
  saves,
  onLeave,
  onStay,
}: {
  saves: Save[];
  onLeave: () => void;
  onStay: () => void;
}) {
  useTheme();
  const { busy, run } = useAction();

  async function saveAll() {
    const saved = await run(async () => {
      for (const save of saves) if (!(await save())) throw new Error('Not saved');
    });
    if (saved) onLeave();
    else onStay();
  }

  return (
    <Dialog role="alertdialog" title="Save your changes?" onClose={busy ? undefined : onStay}>
      <P muted>You typed something here that isn’t saved yet.</P>
      <Row>
        <Btn label="Save" kind="primary" busy={busy} onPress={saveAll} />
        <Btn label="Don’t save" kind="danger" disabled={busy} onPress={onLeave} />
        <Btn label="Stay" disabled={busy} onPress={onStay} />
      </Row>
    </Dialog>
  );
}
