import type { DraftSettings, MoneyName } from '@/kits/money/records';

export interface MoneyTheme {
  key: string;
  title: string;
  blurb: string;
  main: MoneyName;
  save: { name: string; emoji: string };
  /** Names for the six ores, in their order. */
  tiers: MoneyName[];
}

const named = (emoji: string, name: string, one = name): MoneyName => ({ name, one, emoji });

export const MONEY_THEMES: readonly MoneyTheme[] = [
  {
    key: 'minecraft',
    title: '⛏️ Minecraft',
    blurb: 'Tokens, Ender Chest, ores up to Netherite',
    main: named('🟡', 'Tokens', 'Token'),
    save: { name: 'Ender Chest', emoji: '🟪' },
    tiers: [
      named('🧠', 'Devez Eruru'),
      named('⛓️', 'Iron'),
      named('🟨', 'Gold'),
      named('💚', 'Emeralds', 'Emerald'),
      named('💎', 'Diamonds', 'Diamond'),
      named('⬛', 'Netherite'),
    ],
  },
  {
    key: 'simple',
    title: '🐷 Simple',
    blurb: 'Coins, a piggy bank, medals and trophies',
    main: named('💰', 'Coins', 'Coin'),
    save: { name: 'Piggy Bank', emoji: '🐷' },
    tiers: [
      named('🧠', 'Brain Points', 'Brain Point'),
      named('🥉', 'Bronze'),
      named('🥈', 'Silver'),
      named('🥇', 'Gold Medals', 'Gold Medal'),
      named('💎', 'Gems', 'Gem'),
      named('🏆', 'Trophies', 'Trophy'),
    ],
  },
  {
    key: 'dollars',
    title: '💵 Dollars',
    blurb: 'Dollars, a savings account, silver, gold and diamonds',
    main: named('💵', 'Dollars', 'Dollar'),
    save: { name: 'Savings Account', emoji: '🏦' },
    tiers: [
      named('🧠', 'Devez Eruru'),
      named('🥈', 'Silver'),
      named('🥇', 'Gold'),
      named('🔴', 'Rubies', 'Ruby'),
      named('💎', 'Diamonds', 'Diamond'),
      named('⬜', 'Platinum'),
    ],
  },
  {
    key: 'pirates',
    title: '🏴\u200D☠️ Pirates',
    blurb: 'Doubloons, a treasure chest, rubies and crowns',
    main: named('💰', 'Doubloons', 'Doubloon'),
    save: { name: 'Treasure Chest', emoji: '🗝️' },
    tiers: [
      named('🐚', 'Shells', 'Shell'),
      named('🥈', 'Silver'),
      named('🥇', 'Gold Coins', 'Gold Coin'),
      named('🔴', 'Rubies', 'Ruby'),
      named('💎', 'Jewels', 'Jewel'),
      named('👑', 'Crowns', 'Crown'),
    ],
  },
  {
    key: 'space',
    title: '🚀 Space',
    blurb: 'Star Credits, a space vault, comets and galaxies',
    main: named('⭐', 'Star Credits', 'Star Credit'),
    save: { name: 'Space Vault', emoji: '🛰️' },
    tiers: [
      named('🧠', 'Brain Waves', 'Brain Wave'),
      named('🌑', 'Moon Rocks', 'Moon Rock'),
      named('✨', 'Stardust'),
      named('☄️', 'Comets', 'Comet'),
      named('💎', 'Crystals', 'Crystal'),
      named('🌌', 'Galaxies', 'Galaxy'),
    ],
  },
  {
    key: 'dinos',
    title: '🦖 Dinosaurs',
    blurb: 'Dino Bucks, a fossil vault, eggs and T. rex teeth',
    main: named('🦕', 'Dino Bucks', 'Dino Buck'),
    save: { name: 'Fossil Vault', emoji: '🦴' },
    tiers: [
      named('🧠', 'Brain Bones', 'Brain Bone'),
      named('🌿', 'Leaves', 'Leaf'),
      named('🥚', 'Eggs', 'Egg'),
      named('🟠', 'Amber'),
      named('🌋', 'Volcano Gems', 'Volcano Gem'),
      named('🦖', 'T. rex Teeth', 'T. rex Tooth'),
    ],
  },
];

/** Changes only names and pictures: amounts, rates and ore keys stay, so history keeps its meaning. */
export function applyTheme(settings: DraftSettings, theme: MoneyTheme): DraftSettings {
  return {
    ...settings,
    theme: theme.key,
    main: { ...settings.main, ...theme.main },
    save: { ...settings.save, ...theme.save },
    ores: settings.ores.map((ore, i) => ({ ...ore, ...theme.tiers[i] })),
  };
}
