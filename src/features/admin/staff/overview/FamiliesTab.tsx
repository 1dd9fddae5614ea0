import { useState } from 'react';
import { View } from 'react-native';
import { Choice } from '@/foundation/ui/Choice';
import { Field } from '@/foundation/ui/Field';
import { NotLoaded } from '@/foundation/ui/NotLoaded';
import { Section } from '@/foundation/ui/Section';
import { Tap } from '@/foundation/ui/Tap';
import { P } from '@/foundation/ui/text';
import { c, themed } from '@/foundation/ui/theme';
import { dotted } from '@/foundation/words';
import { ago } from '../../kit/ago';
import { openFamily } from '../go';
import type { StaffFamilyRow } from '../records';
import { numericDay } from '../times';
import { familiesShown, sizeLine, SORTS, type SortKey } from './families';

export function useFamilyFilter() {
  const [search, setSearch] = useState('');
  const [sort, setSort] = useState<SortKey>('active');
  return { search, setSearch, sort, setSort };
}

interface Props {
  families?: StaffFamilyRow[];
  error: string;
  /** Held by the screen, so that it outlasts a look at the other tab. */
  filter: ReturnType<typeof useFamilyFilter>;
}

export function FamiliesTab({ families, error, filter: { search, setSearch, sort, setSort } }: Props) {
  const shown = families && familiesShown(families, search, sort);
  return (
    <Section title={families ? `👪 Families (${families.length})` : '👪 Families'}>
      <Field
        label="Search"
        placeholder="Name, app version, or “test”"
        inputMode="search"
        autoCapitalize="none"
        value={search}
        onChangeText={setSearch}
      />
      <Choice options={SORTS} value={sort} onChange={setSort} />
      {!shown && <NotLoaded quiet error={error} />}
      {shown?.length === 0 && <P muted>No family matches.</P>}
      <View>
        {shown?.map((family) => (
          <FamilyRow key={family.id} family={family} />
        ))}
      </View>
    </Section>
  );
}

function FamilyRow({ family }: { family: StaffFamilyRow }) {
  const { id, name, supportOn, channel, lastActive, created, versions } = family;
  const marks = dotted(supportOn && '🤝 help on', channel === 'test' && '🧪 test');
  return (
    <Tap style={s.row} onPress={() => openFamily(id)}>
      <P bold style={s.name}>
        {name}
        {!!marks && <P muted style={s.marks}>{` · ${marks}`}</P>}
      </P>
      <P muted>{dotted(`Active ${ago(lastActive)}`, `since ${numericDay(created)}`, sizeLine(family))}</P>
      {versions.length > 0 && <P muted>{`Apps: ${versions.join(', ')}`}</P>}
    </Tap>
  );
}

const s = themed(() => ({
  row: { gap: 2, paddingVertical: 10, borderTopWidth: 1, borderTopColor: c.line },
  name: { fontSize: 18, lineHeight: 24 },
  marks: { fontSize: 14, fontWeight: '400' },
}));
