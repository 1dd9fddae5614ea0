import { Text, View } from 'react-native';
import { Btn } from '@/foundation/ui/Btn';
import { Card } from '@/foundation/ui/layout';
import { ListRow } from '@/foundation/ui/ListRow';
import { P } from '@/foundation/ui/text';
import { c, legible, themed } from '@/foundation/ui/theme';
import { whoMain, whoSub } from '@/foundation/who';
import type { OpenForms } from './Forms';
import { MEMBER_PREFIX, type BirthdayEntry, type BirthdaysInfo } from './records';
import { birthdayLine } from './words';

const SOON_DAYS = 7;

interface Props {
  info: BirthdaysInfo;
  onOpen: (form: OpenForms) => void;
}

export function BirthdayList({ info: { birthdays, canEdit, missing }, onOpen }: Props) {
  if (birthdays.length === 0)
    return (
      <Card>
        <P muted>
          {canEdit && missing?.length
            ? 'No birthdays yet. Tap a name above to add theirs, or add someone else below.'
            : 'No birthdays yet.'}
        </P>
      </Card>
    );
  return (
    <Card style={s.list}>
      {birthdays.map((entry, i) => (
        <View key={entry.key} style={[s.row, i > 0 && s.ruled]}>
          <ListRow
            bare
            label={whoMain(entry)}
            buttons={buttonsOf(entry, canEdit)?.map(([label, form]) => (
              <Btn key={label} label={label} onPress={() => onOpen(form)} />
            ))}
          >
            <Person entry={entry} />
          </ListRow>
        </View>
      ))}
    </Card>
  );
}

function buttonsOf(entry: BirthdayEntry, canEdit: boolean): [label: string, opens: OpenForms][] | undefined {
  const { kind, key, shareId } = entry;
  if (kind === 'friend') {
    if (!shareId) return undefined;
    const card: [string, OpenForms] = ['💌 Send a card', { card: shareId }];
    return canEdit ? [card, ['✏️ Our name for them', { nickname: { ...entry, shareId } }]] : [card];
  }
  if (!canEdit) return undefined;
  const member = { ...entry, id: key.slice(MEMBER_PREFIX.length) };
  return [['Change', kind === 'added' ? { birthday: entry } : { member }]];
}

function Person({ entry }: { entry: BirthdayEntry }) {
  return (
    <View style={s.person}>
      <Text style={s.emoji}>{entry.days === 0 ? '🎉' : '🎂'}</Text>
      <View style={s.words}>
        <Text style={s.name}>
          {whoMain(entry)}
          {!!entry.family && <Text style={s.family}>{`  ${whoSub(entry)}`}</Text>}
        </Text>
        <P muted style={[s.line, entry.days <= SOON_DAYS && s.soon]}>
          {birthdayLine(entry)}
        </P>
      </View>
    </View>
  );
}

const s = themed(() => ({
  list: { gap: 0, paddingVertical: 4 },
  row: { paddingVertical: 12 },
  ruled: { borderTopWidth: 1, borderTopColor: c.line },
  person: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  emoji: { fontSize: 26, color: c.ink },
  words: { flex: 1 },
  name: { fontSize: 18, fontWeight: '800', color: c.ink },
  family: { fontSize: 14, fontWeight: '600', color: c.muted },
  line: { fontSize: 15 },
  soon: { fontWeight: '700', color: legible(c.tomato) },
}));
