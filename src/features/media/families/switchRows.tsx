import { ChipRow } from '@/foundation/ui/ChipRow';
import { Pill } from '@/foundation/ui/Pill';
import { P } from '@/foundation/ui/text';
import { c } from '@/foundation/ui/theme';
import type { PhotoAlbum } from '../photos/records';
import type { FamilyShare, ShareSwitch } from './records';
import { isOn } from './sharing';

const LABELS: Record<ShareSwitch, [on: string, off: string]> = {
  birthdays: ['✓ They see our birthdays', 'Birthdays off'],
  showAge: ['✓ With the age', 'Day only, no age'],
  games: ['✓ Games on', 'Games off'],
  kidsGames: ['✓ Kids can play them', 'Grown-ups only'],
  calEvents: ['✓ Shared events on', 'Calendar events off'],
  recipes: ['✓ Recipes on', 'Recipes off'],
};

/** Each row's heading, and the switch that is offered only while the row's own is on. */
const ROWS: Record<'birthdays' | 'games' | 'calEvents' | 'recipes', { label: string; detail?: ShareSwitch }> =
  {
    birthdays: { label: '🎂 Our birthdays', detail: 'showAge' },
    games: { label: '🎲 Games with them', detail: 'kidsGames' },
    calEvents: { label: '📅 Calendar events' },
    recipes: { label: '🍲 Recipes' },
  };

interface SwitchRowProps {
  name: keyof typeof ROWS;
  share: FamilyShare;
  onSwitch: (name: ShareSwitch, on: boolean) => unknown;
}

export function SwitchRow({ name, share, onSwitch }: SwitchRowProps) {
  const { label, detail } = ROWS[name];
  const offered = detail && isOn(share, name) ? [name, detail] : [name];
  return (
    <ChipRow label={label}>
      {offered.map((each) => {
        const on = isOn(share, each);
        const [onLabel, offLabel] = LABELS[each];
        return (
          <Pill
            key={each}
            label={on ? onLabel : offLabel}
            color={c.basil}
            on={on}
            onPress={() => onSwitch(each, !on)}
          />
        );
      })}
    </ChipRow>
  );
}

interface AlbumRowProps {
  albums: PhotoAlbum[];
  sharedIds: string[];
  /** Shown when the household has no albums. */
  none: string;
  onSwitch: (album: PhotoAlbum, on: boolean) => unknown;
}

export function AlbumRow({ albums, sharedIds, none, onSwitch }: AlbumRowProps) {
  return (
    <ChipRow label="🖼️ Albums they can see">
      {albums.length === 0 && (
        <P muted style={{ flexShrink: 1 }}>
          {none}
        </P>
      )}
      {albums.map((album) => {
        const on = sharedIds.includes(album.id);
        const label = on ? `✓ ${album.name}` : album.name;
        return (
          <Pill key={album.id} label={label} color={c.basil} on={on} onPress={() => onSwitch(album, !on)} />
        );
      })}
    </ChipRow>
  );
}
