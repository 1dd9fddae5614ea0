// A time of day is "HH:MM" on the 24-hour clock.

export const isTimeOfDay = (text: string) => /^([01]\d|2[0-3]):[0-5]\d$/.test(text);

export function hourAndMinute(time: string): [hour: number, minute: number] {
  const [hour = 0, minute = 0] = time.split(':').map(Number);
  return [hour, minute];
}

/** "06:30" as 390. */
export function minuteOfDay(time: string): number {
  const [hour, minute] = hourAndMinute(time);
  return hour * 60 + minute;
}
