import { useState } from 'react';
import { api, post } from '@/foundation/server/api';
import { path } from '@/foundation/server/path';
import { useLoad } from '@/foundation/ui/hooks/useLoad';
import { useStable } from '@/foundation/ui/hooks/useStable';
import { workQueue } from '@/native/workQueue';
import type { LifeControls, PlayerControls } from './records';

const CONTROLS = '/v1/life/controls';

/** Given the saved controls, returns the one field to send. */
export type ControlChange = (saved: PlayerControls) => Partial<PlayerControls>;

export function useControls() {
  const { data: controls, error, write } = useLoad(CONTROLS, () => api<LifeControls>(CONTROLS));
  const [inOrder] = useState(workQueue);

  const send = useStable(async (id: string, change: ControlChange) => {
    const saved = controls?.people.find((person) => person.id === id);
    if (saved) await write(() => post(path`/v1/life/controls/${id}`, change(saved)));
  });

  // The topics go as a whole list, so a quick second tap must wait for the first or it would undo it.
  const save = (id: string, change: ControlChange) => inOrder(() => send(id, change));

  return { controls, error, save };
}
