/** How a family approves a frame from a phone. A pair of double asterisks marks bold. */

import { unbroken } from '@/foundation/words';

export const HELP_PATH = '/help/iphone-setup';
export const EXAMPLE_WORD = 'TIGER 42';
export const ANDROID_LINE = 'Android: same, or use the Hobri app.';

export const HOME_SCREEN_STEPS = [
  'At the bottom of Safari, tap the **Share** button (a square with an arrow pointing up).',
  'Scroll down and tap **Add to Home Screen**.',
  'Tap **Add**. Hobri is now an icon on your Home Screen, like an app.',
];

export function iphoneSteps(word?: string): string[] {
  return [
    'Open the **Camera** on your phone.',
    'Point it at the square code. Hold still.',
    'Tap the **yellow link** that pops up.',
    'Sign in — or tap **Create a family** if you’re new.',
    word
      ? `Check the word matches **${unbroken(word)}** and tap **Approve**.`
      : `Check the word matches (e.g. **${unbroken(EXAMPLE_WORD)}**) and tap **Approve**.`,
  ];
}

/** The help page's address without its scheme, short enough to read out. */
export function shortHelpLink(site: string): string {
  return site.replace(/^https?:\/\//i, '').replace(/\/+$/, '') + HELP_PATH;
}

/** The steps as a text message. */
export function iphoneText(site: string): string {
  return [
    'Your Hobri kitchen frame is ready. To join it to your family:',
    '1. Open the Camera on your iPhone.',
    '2. Point it at the square code on the frame.',
    '3. Tap the yellow link.',
    '4. Sign in, or tap Create a family.',
    '5. Check the word matches and tap Approve.',
    `Steps: ${shortHelpLink(site)}`,
  ].join('\n');
}
