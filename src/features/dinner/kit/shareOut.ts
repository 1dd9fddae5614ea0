import { leaveApp } from '@/foundation/pins/openOutside';
import { shareText } from '@/native/share';
import { toast } from './toast';

/** Opens the system's share sheet, or copies the text where there is none. Returns false if neither can be done. */
export async function shareOut(text: string): Promise<boolean> {
  const outcome = await leaveApp(() => shareText(text));
  if (outcome === 'copied') toast('Copied. Paste it into a message.');
  return outcome !== 'none';
}
