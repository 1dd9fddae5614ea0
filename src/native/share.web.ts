import type { ShareText } from './share.types';

async function shareSheetOpened(text: string): Promise<boolean> {
  try {
    await navigator.share({ text });
    return true;
  } catch (error) {
    // An abort is somebody closing the sheet. Most desktop browsers have none to open.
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
