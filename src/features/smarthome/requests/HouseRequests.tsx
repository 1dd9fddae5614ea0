import { useRef } from 'react';
import { now } from '@/foundation/clock/clock';
import type { HaStates } from '../entities/records';
import { useDeviceHa } from '../link/link';
import { useLive } from '../link/useLive';
import {
  ALERT_ENTITY,
  alertFromState,
  SHOW_ENTITY,
  showFromState,
  TIMER_ENTITY,
  timerFromState,
  type HaShowRequest,
  type HaTimerRequest,
  type LocalAlert,
} from './readers';

interface Props {
  householdId: string;
  onAlert: (alert: LocalAlert) => void;
  onTimer: (timer: HaTimerRequest) => void;
  onShow: (show: HaShowRequest) => void;
}

type Reader<Request> = (state: string | undefined, lastId: string | undefined, at: number) => Request | null;

/** Draws nothing. Hands on each new request that Home Assistant writes for the kitchen screens, once. */
export function HouseRequests({ householdId, onAlert, onTimer, onShow }: Props) {
  const lastIds = useRef(new Map<string, string>());

  function readAll(states: HaStates): void {
    function handOn<Request extends { id: string }>(
      entity: string,
      read: Reader<Request>,
      act: (request: Request) => void,
    ) {
      const request = read(states.get(entity)?.state, lastIds.current.get(entity), now());
      if (!request) return;
      lastIds.current.set(entity, request.id);
      act(request);
    }
    handOn(ALERT_ENTITY, alertFromState, onAlert);
    handOn(TIMER_ENTITY, timerFromState, onTimer);
    handOn(SHOW_ENTITY, showFromState, onShow);
  }

  useLive(useDeviceHa(householdId), [ALERT_ENTITY, TIMER_ENTITY, SHOW_ENTITY], {
    onEachChange: ({ states }) => readAll(states),
  });
  return null;
}
