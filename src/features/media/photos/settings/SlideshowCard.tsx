import { toggled } from '@/foundation/toggled';
import { ChipRow } from '@/foundation/ui/ChipRow';
import { SavedNote } from '@/foundation/ui/edit/SavedNote';
import { Pill } from '@/foundation/ui/Pill';
import { PillChoices } from '@/foundation/ui/PillChoices';
import { Section } from '@/foundation/ui/Section';
import { Err, H, P } from '@/foundation/ui/text';
import { c } from '@/foundation/ui/theme';
import type { ConnectedFamily } from '../../families/records';
import type { PhotoAlbum, SlideshowSettings } from '../records';
import type { SettingsControl } from './useSlideshowSettings';

const SLIDE_SECS = [
  [5, '5 s'],
  [8, '8 s'],
  [15, '15 s'],
  [30, '30 s'],
  [60, '1 min'],
] as const;

const SAVER_MINS = [
  [0, 'Never'],
  [2, '2 min'],
  [5, '5 min'],
  [10, '10 min'],
  [30, '30 min'],
] as const;

const ORDERS = [
  [true, '🔀 Shuffle'],
  [false, 'Newest first'],
] as const;

const FITS = [
  ['contain', 'Whole photo'],
  ['cover', 'Fill the screen'],
] as const;

interface Props {
  control: SettingsControl;
  albums: PhotoAlbum[];
  families: ConnectedFamily[];
}

export function SlideshowCard({ control: { settings, choose, error, note }, albums, families }: Props) {
  const { favsOnly } = settings;
  const saverFamilies = settings.saverFamilies ?? [];
  const sources = [[null, 'All photos'] as const, ...albums.map(({ id, name }) => [id, name] as const)];

  function pills<Key extends keyof SlideshowSettings>(
    key: Key,
    options: readonly (readonly [SlideshowSettings[Key], string])[],
  ) {
    const onChange = (value: SlideshowSettings[Key]) => choose({ [key]: value });
    return <PillChoices options={options} value={settings[key]} onChange={onChange} color={c.plum} />;
  }

  return (
    <Section title="Slideshow">
      <ChipRow label="Each photo for">{pills('secs', SLIDE_SECS)}</ChipRow>
      <ChipRow label="Order">{pills('shuffle', ORDERS)}</ChipRow>
      <ChipRow label="Photos">{pills('fit', FITS)}</ChipRow>
      <ChipRow label="Shows">{pills('albumId', sources)}</ChipRow>
      <ChipRow>
        <Pill
          label="⭐ Favourites only"
          color={c.plum}
          on={favsOnly}
          onPress={() => choose({ favsOnly: !favsOnly })}
        />
      </ChipRow>

      <H style={{ marginTop: 8 }}>Kitchen screen screensaver</H>
      <P muted>The slideshow starts on a kitchen screen nobody has touched for a while. A touch ends it.</P>
      <ChipRow spoken="Kitchen screen screensaver">{pills('saverMins', SAVER_MINS)}</ChipRow>
      {families.length > 0 && (
        <ChipRow label="Also show photos shared by">
          {families.map(({ id, name }) => (
            <Pill
              key={id}
              label={saverFamilies.includes(id) ? `✓ ${name}` : name}
              color={c.basil}
              on={saverFamilies.includes(id)}
              onPress={() => choose({ saverFamilies: toggled(saverFamilies, id) })}
            />
          ))}
        </ChipRow>
      )}
      <P muted>Tap a choice and it’s saved.</P>
      <SavedNote note={note} />
      <Err msg={error} />
    </Section>
  );
}
