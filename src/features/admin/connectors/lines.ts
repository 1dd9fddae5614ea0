import { fmtDayAndTime } from '@/foundation/clock/familyTime';
import { dotted } from '@/foundation/words';
import type { ConnectorApp, ConnectorChange, HouseClient } from './records';

const HOUSE_VOICE = '🏠 house voice';
const UNUSED = 'not used yet';

export function clientLine({ id, created_at, last_used }: HouseClient): string {
  const use = last_used ? `last connected ${fmtDayAndTime(last_used)}` : UNUSED;
  return dotted(`Client ID ${id}`, `made ${fmtDayAndTime(created_at)}`, use);
}

export function appLine({ name, host, kind, mine, person }: ConnectorApp): string {
  return dotted(host ? `${name} (${host})` : name, kind === 'house' && HOUSE_VOICE, mine ? 'you' : person);
}

export function appUseLine({ created_at, last_used }: ConnectorApp): string {
  const use = last_used ? `last used ${fmtDayAndTime(last_used)}` : UNUSED;
  return dotted(`Connected ${fmtDayAndTime(created_at)}`, use);
}

function madeBy({ via, who, app }: ConnectorChange): string {
  if (via === 'assistant') return who ? `by the assistant (${who} asked ${app})` : 'by the assistant';
  return who ? `${who}’s ${app}` : '';
}

export function changeLine(change: ConnectorChange): string {
  const { at, house, state, undone_by } = change;
  const undone = undone_by ? `undone by ${undone_by}` : 'undone';
  return dotted(fmtDayAndTime(at), madeBy(change), house && HOUSE_VOICE, state === 'undone' && undone);
}
