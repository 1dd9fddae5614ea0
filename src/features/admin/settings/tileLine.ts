import type { FeatureState } from '../kit/records';

/** The mark before a feature's name, and the note after it. */
export function tileLine({ on, staff }: FeatureState, hidden: boolean): { mark: string; note: string } {
  if (!on) return { mark: '—', note: staff === false ? 'switched off by Hobri' : '' };
  const state = hidden ? 'hidden' : 'shown';
  return { mark: hidden ? '🙈' : '✅', note: staff ? 'added by Hobri' : state };
}
