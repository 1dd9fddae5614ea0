import type { ShareText } from './share.types';

async function shareSheetOpened(text: string): Promise<boolean> {
  try {
    await navigator.share({ text });
    return true;
  } catch (error) {
    // An abort means that somebody closed the sheet. Most desktop browsers have no share sheet at all.
    return error instanceof DOMException && error.name === 'AbortError';
  }
}

export const shareText: ShareText = async (text) => {
  if (await shareSheetOpened(text)) return 'shared';
  try {
    await navigator.clipboard.writeText(text);
    return 'copied';
  } catch {
    return 'none';
  }
};
