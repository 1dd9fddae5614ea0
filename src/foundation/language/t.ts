import { create } from 'zustand';
import { secureStore } from '@/native/secureStore';

export type Lang = 'en' | 'es';

/** While this holds, English is in force whatever the device or the family chose. */
export const ENGLISH_ONLY: boolean = true;
export const LANGS: { key: Lang; name: string }[] = [{ key: 'en', name: 'English' }];

const STORED_AS = 'orvo.lang';

/** Translations by English text, or by "area|text" where one word has two meanings. */
const TABLES: Partial<Record<Lang, Record<string, string>>> = {};

const useLanguage = create<{ inForce: Lang; device: Lang | null }>(() => ({ inForce: 'en', device: null }));

const asLang = (text: string | null | undefined) => (text === 'en' || text === 'es' ? text : null);
const translated = (key: string) => TABLES[langNow()]?.[key];

/** The text in the language in force, with each `{name}` that `values` knows filled in. */
export function t(text: string, values?: Record<string, string | number>): string {
  const shown = translated(text) ?? text;
  if (!values) return shown;
  return shown.replace(/\{(\w+)\}/g, (placeholder, name: string) =>
    Object.hasOwn(values, name) ? String(values[name]) : placeholder,
  );
}

export function tIn(area: string, text: string): string {
  return translated(`${area}|${text}`) ?? t(text);
}

export const langNow = () => useLanguage.getState().inForce;
export const localeNow = () => (langNow() === 'es' ? 'es' : 'en-US');
export const deviceLang = () => useLanguage.getState().device;
export const useLangNow = () => useLanguage((state) => state.inForce);
export const useDeviceLang = () => useLanguage((state) => state.device);

export async function loadDeviceLang(): Promise<void> {
  try {
    useLanguage.setState({ device: asLang(await secureStore.get(STORED_AS)) });
  } catch {
    // If it can't be read, the device follows the family's language.
  }
}

/** Null means that the device follows the family. */
export async function setDeviceLang(lang: Lang | null): Promise<void> {
  useLanguage.setState({ device: lang });
  try {
    await (lang ? secureStore.set(STORED_AS, lang) : secureStore.remove(STORED_AS));
  } catch {
    // If it can't be saved, the choice still holds until the app closes.
  }
}

export function setFamilyLang(lang: string | null | undefined): void {
  const inForce = ENGLISH_ONLY ? 'en' : (deviceLang() ?? asLang(lang) ?? 'en');
  if (inForce !== langNow()) useLanguage.setState({ inForce });
}
