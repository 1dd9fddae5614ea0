import { useEffect, useRef, useState } from 'react';
import { now } from '@/foundation/clock/clock';
import { useAction } from '@/foundation/ui/hooks/useAction';
import { enter } from '../enter';
import { loadSignupCheck, signUp } from './calls';
import { keepCheckSolved, type CheckKeeper } from './checkKeeper';
import { formProblem } from './formProblem';
import type { SignupForm } from './records';

/** A wait shorter than this needs no explaining. */
const UNNOTICED_MS = 150;

/** Works on the proof for as long as the caller is open, and sends the form with it. */
export function useSignUp(next: string | null) {
  const keeper = useRef<CheckKeeper>(null);
  const [gettingReady, setGettingReady] = useState(false);
  const { busy, error, setError, run } = useAction();

  useEffect(() => {
    keeper.current = keepCheckSolved(loadSignupCheck, now);
    return keeper.current.close;
  }, []);

  async function proof() {
    const timer = setTimeout(() => setGettingReady(true), UNNOTICED_MS);
    const check = await keeper.current?.ready();
    clearTimeout(timer);
    setGettingReady(false);
    return check;
  }

  async function submit(form: SignupForm) {
    const problem = formProblem(form);
    if (problem) return setError(problem);
    const created = await run(async () => {
      await signUp(form, await proof());
      await enter(next);
    });
    if (!created) keeper.current?.used();
  }

  return { submit, busy, error, gettingReady };
}
