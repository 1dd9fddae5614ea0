import { now } from '@/foundation/clock/clock';
import { secureStore } from '@/native/secureStore';
import { createPinGuard } from './pinGuard';

export const { tryPin, savePin } = createPinGuard({
  store: secureStore,
  now,
  initialPin: process.env.EXPO_PUBLIC_SCREEN_PIN,
});

/** Whether this is the screen PIN. A wrong one counts together with those typed at the corner menu. */
export const orvoPinOk = async (pin: string): Promise<boolean> => (await tryPin(pin)) === 'ok';
