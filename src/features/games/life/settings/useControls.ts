import { useState } from 'react';
import { api, post } from '@/foundation/server/api';
import { path } from '@/foundation/server/path';
import { saveQueue } from '@/foundation/server/saveQueue';
import { newest } from '@/foundation/ui/edit/newest';
import { useLoad } from '@/foundation/ui/hooks/useLoad';
import type { LifeControls, PlayerControls } from './records';

const CONTROLS = '/v1/life/controls';

const loadControls = () => api<LifeControls>(CONTROLS);

/** Given the saved controls, returns the one field to send. */
export type ControlChange = (saved: PlayerControls) => Partial<PlayerControls>;

export function useControls() {
  const { data: controls, error, write } = useLoad(CONTROLS, loadControls);
  const [inOrder] = useState(saveQueue);

  // The topics go as a whole list, so each change builds on what is saved by then, also by another phone.
  async function send(id: string, change: ControlChange) {
    const saved = (await newest(controls, loadControls))?.people.find((person) => person.id === id);
    if (saved) await post(path`/v1/life/controls/${id}`, change(saved));
  }

  const save = (id: string, change: ControlChange) => write(() => inOrder(() => send(id, change)));

  return { controls, error, save };
}
