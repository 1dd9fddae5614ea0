import type { MeRecord } from '@/foundation/session/records';

export const SETTINGS_WHY = 'Smart home settings are for grown-ups.';
export const CONNECTING = 'Connecting to Home Assistant…';
export const DEVICE_KEY_REFUSED =
  'Home Assistant didn’t accept this device’s key. A grown-up can add a new one in ⚙ settings.';

export const placeOf = (me: MeRecord) => (me.shared ? 'screen' : 'phone');
