import { lazy, Suspense, type FunctionComponent, type ReactNode } from 'react';
import { Loading } from '@/foundation/ui/layout';
import { HA_SUPPORTED } from '@/native/haSupport';

/**
 * The way into the smart home for routes and the shell. Code that two lazy chunks share is loaded at
 * start-up, so all of it sits behind one `import()`, which a browser makes only on the smart-home pages.
 */
const load = () => import('./chunk');

type Chunk = Awaited<ReturnType<typeof load>>;

function view<Props extends object>(pick: (chunk: Chunk) => FunctionComponent<Props>, meanwhile?: ReactNode) {
  const Lazy: FunctionComponent<Props> = lazy(async () => ({ default: pick(await load()) }));
  return (props: Props) => (
    <Suspense fallback={meanwhile}>
      <Lazy {...props} />
    </Suspense>
  );
}

export const SmartHomeIn = view((chunk) => chunk.SmartHomeIn, <Loading />);
export const CamerasIn = view((chunk) => chunk.CamerasIn, <Loading />);
export const Gate = view((chunk) => chunk.Gate, <Loading />);
export const SignInReturn = view((chunk) => chunk.SignInReturn, <Loading />);

/** Mount these two only where `HA_SUPPORTED` holds. */
export const DoorWatcher = view((chunk) => chunk.DoorWatcher);
export const HouseRequests = view((chunk) => chunk.HouseRequests);

export const forgetHa: Chunk['forgetHa'] = async () => {
  if (HA_SUPPORTED) await (await load()).forgetHa();
};

export const sayOnSpeakers: Chunk['sayOnSpeakers'] = async (...args) => {
  if (HA_SUPPORTED) await (await load()).sayOnSpeakers(...args);
};
