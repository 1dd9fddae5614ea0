import { create } from 'zustand';
import { openOutside } from '@/foundation/pins/openOutside';
import { current, onHouseholdLeft } from '@/foundation/session/session';
import { isWebPage } from '@/foundation/ui/openUrl';

export const usePendingLink = create<{ url: string; title?: string } | null>(() => null);

export const closeLink = (): void => usePendingLink.setState(null, true);

onHouseholdLeft(closeLink);

/** Opens an outside link. A kitchen screen first offers a web page as a QR code, to be read on a phone. */
export function openLink(url: string, title?: string): void {
  if (current.me?.shared && isWebPage(url)) usePendingLink.setState({ url, title }, true);
  else openOutside(url);
}
