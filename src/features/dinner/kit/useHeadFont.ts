import { useEffect } from 'react';
import { BricolageGrotesque_800ExtraBold } from '@expo-google-fonts/bricolage-grotesque/800ExtraBold';
import { loadAsync } from 'expo-font';
import { HEAD_FONT } from './look';

/** Asks for the heading face without waiting for it. */
export function useHeadFont(): void {
  useEffect(() => {
    loadAsync(HEAD_FONT, BricolageGrotesque_800ExtraBold).catch(() => {
      // Headings stay in the system's font.
    });
  }, []);
}
