import type { MeRecord } from '@/foundation/session/records';
import type { AlbumShare, ConnectedFamily, FamilyShare, FullShare, ShareSwitch } from './records';

export const DEFAULT_SHARE: FullShare = {
  birthdays: true,
  showAge: true,
  games: true,
  kidsGames: true,
  calEvents: true,
  albums: [],
};

export const fullShare = ({ id, share }: ConnectedFamily, shares: AlbumShare[]): FullShare => ({
  ...share,
  albums: shares.filter(({ familyId }) => familyId === id).map(({ albumId }) => albumId),
});

export const isOn = (share: FamilyShare, name: ShareSwitch): boolean =>
  name === 'recipes' ? share.recipes !== false : share[name];

/** What a family shows to others is its own business: neither a turn nor helping staff may decide it. */
export function mayConnect({ role, shared, turn, support }: MeRecord): boolean {
  return role === 'grownup' && !shared && !turn && !support;
}

/** What is said when a switch has been flipped to `on`. Some switches say nothing. */
export function switchNote(name: ShareSwitch, on: boolean, family: string): string {
  switch (name) {
    case 'birthdays':
      return on ? `${family} sees your birthdays` : `${family} no longer sees your birthdays`;
    case 'calEvents':
      return on
        ? `Events you share with ${family} reach them, and theirs reach you`
        : `No shared events with ${family} now, either way`;
    case 'recipes':
      return on ? `You and ${family} can share recipes` : `No recipes with ${family} now, either way`;
    default:
      return '';
  }
}
