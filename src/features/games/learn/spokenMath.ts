import { plural } from '@/foundation/words';

/** Signs and cents as words, for the voice. A sign counts only between two blanks. */
export function spokenMath(text: string): string {
  return text
    .replace(/(\d+)¢/g, (_, cents: string) => `${cents} ${cents === '1' ? 'cent' : 'cents'}`)
    .replace(/ \+ /g, ' plus ')
    .replace(/ [−-] /g, ' minus ')
    .replace(/ = /g, ' equals ')
    .replace(/(\d) > (\d)/g, '$1 is greater than $2')
    .replace(/(\d) < (\d)/g, '$1 is less than $2');
}

/** "1 minute 5 seconds". */
export function sayTime(ms: number): string {
  const total = Math.round(ms / 1000);
  const [minutes, seconds] = [Math.floor(total / 60), total % 60];
  if (minutes === 0) return plural(seconds, 'second');
  return plural(minutes, 'minute') + (seconds > 0 ? ` ${plural(seconds, 'second')}` : '');
}
