import { createContext, use, useMemo, type ReactNode } from 'react';
import { useStore } from 'zustand';
import { fixDeviceTz, now } from '@/foundation/clock/clock';
import { setFamilyTz } from '@/foundation/clock/familyTime';
import { client } from '@/foundation/server/appClient';
import type { Unsubscribe } from '@/foundation/signal';
import { onForeground } from '@/native/foreground';
import { otherTabs } from '@/native/otherTabs';
import { idleMs, onTouch } from './idle';
import { clearWaiting } from './pairingWait';
import type { MeRecord } from './records';
import { createSession, type SessionState } from './sessionStore';

function recordArrived({ household: { tz } }: MeRecord) {
  void clearWaiting();
  if (!tz) return;
  setFamilyTz(tz);
  void fixDeviceTz(tz);
}

const session = createSession(client, { now, idleMs, onTouch, onForeground, otherTabs, recordArrived });

type Session = SessionState & typeof session.actions;

/** The held record, for code outside the screen tree. It changes before any screen draws. */
export const current: { readonly me: MeRecord | null } = session.current;

/** The actions of `useSession`, for code outside the screen tree. */
export const sessionActions = session.actions;

/** Loads the session record, and keeps it up to date from then on. */
export const startSession = () => void session.start();

/**
 * Registers a clean-up for when this device's sign-in ends: by a sign-out, which awaits it, by a refusal, or by a new
 * sign-in in its place.
 */
export const onSignOut = session.onSignOut;

/** Fires at sign-out, on losing the record, and when it names another household, as in a support session. */
export const onHouseholdLeft = session.onHouseholdLeft;

/** Fires when a turn is left alone for too long or reaches its end, and when the server ends it or a support session. */
export const onTurnRanOut = session.onTurnRanOut;

/** Calls the listener whenever another record, or none, is held. */
export function onSession(listener: (me: MeRecord | null) => void): Unsubscribe {
  return session.state.subscribe(({ me }, before) => {
    if (me !== before.me) listener(me);
  });
}

/** Whether the kid lock is in force on this screen. */
export function lockedNow(): boolean {
  const { me } = current;
  return Boolean(me?.shared && me.kidLock && me.role !== 'grownup');
}

export const SessionContext = createContext<Session | null>(null);

export function SessionProvider({ children }: { children: ReactNode }) {
  const state = useStore(session.state);
  const value = useMemo(() => ({ ...state, ...session.actions }), [state]);
  return <SessionContext value={value}>{children}</SessionContext>;
}

/** Draws the children for `me`, whoever is using the app by now. */
export function SessionOf({ me, children }: { me: MeRecord | null; children: ReactNode }) {
  const session = useSession();
  const value = useMemo(() => ({ ...session, me }), [session, me]);
  return <SessionContext value={value}>{children}</SessionContext>;
}

export function useSession(): Session {
  const value = use(SessionContext);
  if (!value) throw new Error('useSession outside SessionProvider');
  return value;
}
