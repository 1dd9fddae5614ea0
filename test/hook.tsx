import type { ReactElement } from 'react';
import { act, create, type ReactTestRenderer } from 'react-test-renderer';
import { onTestFinished } from 'vitest';
import { SessionProvider } from '@/foundation/session/session';

Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true, IS_REACT_NATIVE_TEST_ENVIRONMENT: true });

/** Runs one hook as a screen in focus does, or `inside` more. `now()` is what it last returned. */
export async function mountHook<Result>(useIt: () => Result, inside = (probe: ReactElement) => probe) {
  let latest: Result;
  function Probe() {
    latest = useIt();
    return null;
  }
  let screen: ReactTestRenderer | undefined;
  await act(async () => {
    screen = create(<SessionProvider>{inside(<Probe />)}</SessionProvider>);
  });
  onTestFinished(() => void act(() => screen?.unmount()));
  return {
    now: () => latest,
    leave: () => act(() => screen?.unmount()),
    /** Does something, and waits until the hook has taken it in. */
    step: (work: (result: Result) => unknown) =>
      act(async () => {
        await work(latest);
      }),
  };
}
