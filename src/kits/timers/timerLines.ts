/** The minutes of a focus timer's segments: four focus periods with a break between each two. */
export const FOCUS = [25, 5, 25, 5, 25, 5, 25];

export const FOCUS_SAYS = {
  start: 'Focus time. You can do it!',
  takeBreak: 'Great job! Take a five minute break.',
  backToFocus: 'Break is over. Time to focus.',
  allDone: 'All four rounds done. Amazing focus!',
};

export const FOCUS_LINES = Object.values(FOCUS_SAYS);

export const isBreak = (segment: number) => segment % 2 === 1;

export function focusName(segment: number): string {
  return isBreak(segment) ? 'Break ☕' : `Focus ${segment / 2 + 1} of 4`;
}

export function timerDoneLine(name: string): string {
  return `${name} timer is done!`;
}

export const isSnooze = (name: string) => name.endsWith('💤');

export function snoozeName(name: string): string {
  return `${name.replace(/ 💤$/, '')} 💤`;
}
