import { hm } from '@/foundation/clock/timeOfDay';
import { tIn } from '@/foundation/language/t';

type Look = [emoji: string, words: string];

/** By WMO weather code. */
const WX_CODES: Record<number, Look> = {
  0: ['☀️', 'Clear'],
  1: ['🌤️', 'Mostly clear'],
  2: ['⛅', 'Partly cloudy'],
  3: ['☁️', 'Cloudy'],
  45: ['🌫️', 'Fog'],
  48: ['🌫️', 'Fog'],
  51: ['🌦️', 'Drizzle'],
  53: ['🌦️', 'Drizzle'],
  55: ['🌦️', 'Drizzle'],
  56: ['🌧️', 'Freezing drizzle'],
  57: ['🌧️', 'Freezing drizzle'],
  61: ['🌧️', 'Light rain'],
  63: ['🌧️', 'Rain'],
  65: ['🌧️', 'Heavy rain'],
  66: ['🌧️', 'Freezing rain'],
  67: ['🌧️', 'Freezing rain'],
  71: ['🌨️', 'Light snow'],
  73: ['🌨️', 'Snow'],
  75: ['❄️', 'Heavy snow'],
  77: ['🌨️', 'Snow grains'],
  80: ['🌦️', 'Showers'],
  81: ['🌧️', 'Showers'],
  82: ['⛈️', 'Heavy showers'],
  85: ['🌨️', 'Snow showers'],
  86: ['❄️', 'Snow showers'],
  95: ['⛈️', 'Thunderstorm'],
  96: ['⛈️', 'Thunderstorm'],
  99: ['⛈️', 'Thunderstorm'],
};

/** The emoji that show a sun, and what stands for them after dark. */
const WX_NIGHT: Record<string, string> = { '☀️': '🌙', '🌤️': '🌙', '⛅': '☁️', '🌦️': '🌧️' };

export function wxCode(code: number | null | undefined, night = false): Look {
  const look = code == null ? undefined : WX_CODES[code];
  if (!look) return ['🌡️', ''];
  const [emoji, words] = look;
  if (!night) return [emoji, tIn('weather', words)];
  return [WX_NIGHT[emoji] ?? emoji, tIn('weather', code === 0 ? 'Clear night' : words)];
}

/** "7:45am" for "07:45", or for an ISO text with that time. */
export const hourLabel = (time: string): string => hm(time.length > 5 ? time.slice(11, 16) : time);
