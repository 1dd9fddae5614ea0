import { tileGlue } from '@/foundation/ui/tileGlue';
import { DEFAULT_LOOK } from '@/kits/money/look';
import type { DraftSettings, MoneySettings } from '@/kits/money/records';
import type { Allowance, BankKid } from '../account/records';
import { MONEY_THEMES } from './themes';

/** The cards with a Save row, and the sections of the settings that each one saves. */
export const BANK_CARDS = {
  money: ['main', 'save', 'pay'],
  screen: ['screen'],
  reading: ['reading'],
  weekly: ['weekly'],
  learn: ['learn', 'play'],
  market: ['market'],
  ores: ['ores'],
} satisfies Record<string, (keyof DraftSettings)[]>;

const UNSET: Pick<DraftSettings, 'learn' | 'play'> = {
  learn: { perRight: null, dayCap: null, strikes: null, penalty: null, ore: DEFAULT_LOOK.paysIn.learn },
  play: { perWin: null, dayCap: null, ore: DEFAULT_LOOK.paysIn.play },
};

/**
 * A family may not have rules for learning or games yet. The form then shows the defaults, which are saved with the
 * first change of those rules.
 */
export function draftOf(settings: MoneySettings, defaults?: MoneySettings | null): DraftSettings {
  return {
    ...settings,
    learn: settings.learn ?? defaults?.learn ?? UNSET.learn,
    play: settings.play ?? defaults?.play ?? UNSET.play,
  };
}

export type CardKey = keyof typeof BANK_CARDS;

export type SectionKey = Exclude<keyof DraftSettings, 'theme' | 'ores'>;

export type Change = (settings: DraftSettings) => DraftSettings;

export function inSection<Key extends SectionKey, Name extends keyof DraftSettings[Key]>(
  key: Key,
  name: Name,
  value: DraftSettings[Key][Name],
): Change {
  return (settings) => ({ ...settings, [key]: { ...settings[key], [name]: value } });
}

export function inOre(key: string, fields: Partial<DraftSettings['ores'][number]>): Change {
  return (settings) => ({
    ...settings,
    ores: settings.ores.map((ore) => (ore.key === key ? { ...ore, ...fields } : ore)),
  });
}

export function themeSummary(settings: DraftSettings, oreEmoji: (key: string) => string): string {
  const blurb = MONEY_THEMES.find(({ key }) => key === settings.theme)?.blurb ?? 'Your own names';
  const ores = settings.ores.map((ore) => ({ ...ore, emoji: ore.emoji || oreEmoji(ore.key) }));
  const names = [settings.main, settings.save, ...ores].map(({ emoji, name }) =>
    tileGlue(`${emoji || ''} ${name}`),
  );
  return `${blurb} · ${names.join(', ')}`;
}

export type PersonRow = Pick<BankKid, 'id' | 'name' | 'role'> & Allowance;

export function kidBody({ pay, screenSchool, screenWeekend }: PersonRow): Allowance {
  return { pay, screenSchool, screenWeekend };
}

/** Takes the fresh rows in their order, but keeps what was typed into rows that are already shown. */
export function keepShown(fresh: PersonRow[], shown: PersonRow[]): PersonRow[] {
  return fresh.map((row) => shown.find(({ id }) => id === row.id) ?? row);
}

export function withRow(rows: PersonRow[], row: PersonRow): PersonRow[] {
  return rows.map((old) => (old.id === row.id ? row : old));
}
