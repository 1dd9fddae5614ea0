export type MenuPageName = 'pin' | 'menu' | 'newPin' | 'newPinAgain' | 'apps' | 'release' | 'releaseSure';

/** What the pages of the corner menu can ask of it. */
export interface Menu {
  /** Turns to a page, with this message or none. */
  show(page: MenuPageName, message?: string): void;
  say(message: string): void;
  /** Does the work and closes the menu; when it fails, stays open and says so. */
  act(work: () => unknown): Promise<void>;
  close(): void;
}

const GOOD_NEWS = ['New PIN', 'Updat', 'Installing', 'Hobri is up'];

export const isGoodNews = (message: string): boolean => GOOD_NEWS.some((start) => message.startsWith(start));
