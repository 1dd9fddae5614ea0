import { useEffect } from 'react';
import { useStore } from 'zustand';
import { onHouseholdLeft } from '@/foundation/session/session';
import { getSettings } from './calls';
import { emojiIn, payNameIn, payWordIn, type MoneyLook, type PayKind } from './look';
import { createLookStore } from './lookStore';
import type { CurrencyCode, OreTier } from './records';

const look = createLookStore(async () => (await getSettings()).settings);
onHouseholdLeft(look.forget);

export const setMoneyLook = look.set;

/** The main money's names. Also call it to be redrawn when `oreEmoji` and `payWord` change. */
export function useMoneyName(): MoneyLook['main'] {
  useEffect(() => void look.load(), []);
  return useStore(look.store).main;
}

export function oreEmoji(code: CurrencyCode): string {
  return emojiIn(look.store.getState(), code);
}

/** What learning or playing pays in: "🧠 Brain Points". */
export function payWord(kind: PayKind, count = 2): string {
  return payWordIn(look.store.getState(), kind, count);
}

/** The same without its emoji, for the middle of a sentence: "Brain Points". */
export function payName(kind: PayKind, count = 2): string {
  return payNameIn(look.store.getState(), kind, count);
}

/** The ores as the options of a `Choice`. */
export function oreOptions(ores: Pick<OreTier, 'key' | 'name'>[]) {
  return ores.map(({ key, name }) => [key, `${oreEmoji(key)} ${name}`] as const);
}
