import { clamp } from '@/foundation/clamp';
import { MINUTE_MS } from '@/foundation/clock/units';
import { isRecord, parseJson } from '@/foundation/json';
import { capitalised } from '@/foundation/words';
import type { HaEvent } from '../entities/records';
import { readNumber, textOf } from '../values';

/** Home Assistant asks the kitchen screens for things by writing a small JSON text into these. */
export const ALERT_ENTITY = 'input_text.hobri_broadcast';
export const TIMER_ENTITY = 'input_text.hobri_timer';
export const SHOW_ENTITY = 'input_text.hobri_show';

export const ALERT_EVENT = 'hobri_broadcast';

export interface LocalAlert {
  id?: string;
  text: string;
  sound?: 'bus';
  speak?: true;
  seconds?: number;
}

export interface HaTimerRequest {
  id: string;
  name: string;
  endMs: number;
  cancel: boolean;
}

export interface HaShowRequest {
  id: string;
  what: 'recipe' | 'video';
  query: string;
}

type MaybeText = string | null | undefined;

const FRESH_MS = 120_000;
const MAX_TEXT = 200;
const MAX_TIMER_NAME = 30;
const MAX_TIMER_MINUTES = 1440;

/** An alert's id is in epoch seconds, unlike the other two. */
export function alertFromState(state: MaybeText, lastId: MaybeText, now: number) {
  const request = freshRequest(state, lastId, now, 1000);
  const alert = request && localAlert({ event_type: ALERT_EVENT, data: request.fields });
  return alert && { ...alert, id: request.id };
}

export function localAlert({ event_type, data }: HaEvent): LocalAlert | null {
  if (event_type !== ALERT_EVENT || !data) return null;
  const alert: LocalAlert = { text: trimmed(data.text, MAX_TEXT) };
  if (data.sound === 'bus') alert.sound = 'bus';
  if (data.sound === 'announce') alert.speak = true;
  const seconds = readNumber(data.seconds) ?? 0;
  if (seconds > 0) alert.seconds = clamp(Math.round(seconds), 10, 600);
  return alert.text ? alert : null;
}

export function timerFromState(state: MaybeText, lastId: MaybeText, now: number): HaTimerRequest | null {
  const request = freshRequest(state, lastId, now, 1);
  if (!request) return null;
  const { id, askedAt, fields } = request;
  const minutes = readNumber(fields.minutes);
  if (minutes === null || minutes < 0 || minutes > MAX_TIMER_MINUTES) return null;
  const name = timerName(fields.name);
  if (minutes === 0) return { id, name, endMs: now, cancel: true };
  const at = readNumber(fields.at) ?? 0;
  const endMs = at > 0 ? at * 1000 : askedAt + minutes * MINUTE_MS;
  return endMs > now + 1000 ? { id, name, endMs, cancel: false } : null;
}

export function showFromState(state: MaybeText, lastId: MaybeText, now: number): HaShowRequest | null {
  const request = freshRequest(state, lastId, now, 1);
  if (!request) return null;
  const { what } = request.fields;
  const query = trimmed(request.fields.query, MAX_TEXT);
  return (what === 'recipe' || what === 'video') && query.length >= 2
    ? { id: request.id, what, query }
    : null;
}

/** A request's id is also its moment, which keeps an old state from acting again after a restart. */
function freshRequest(state: MaybeText, lastId: MaybeText, now: number, msPerUnit: number) {
  const fields = parseJson(state);
  if (!isRecord(fields)) return null;
  const moment = readNumber(fields.id);
  if (moment === null) return null;
  const id = String(fields.id);
  const askedAt = moment * msPerUnit;
  return id !== lastId && Math.abs(now - askedAt) <= FRESH_MS ? { id, askedAt, fields } : null;
}

function timerName(value: unknown): string {
  const name = trimmed(value, MAX_TIMER_NAME);
  return !name || name.toLowerCase() === 'timer' ? 'Timer' : capitalised(name);
}

function trimmed(value: unknown, max: number): string {
  return textOf(value).trim().slice(0, max);
}
