import { useRef } from 'react';
import { dayInText } from '../kit/days';
import { orToast, toast } from '../kit/toast';
import { addToPlan } from './calls';
import type { PlanBody } from './records';

/** Plans a meal and says so. While one request runs no other starts, whichever button asks for it. */
export function usePlanning(today?: string) {
  const running = useRef(false);
  return async (body: PlanBody): Promise<boolean> => {
    if (running.current) return false;
    running.current = true;
    const planned = await orToast(() => addToPlan(body));
    running.current = false;
    if (planned) toast(`Planned for ${dayInText(body.day, today)}`);
    return planned;
  };
}
