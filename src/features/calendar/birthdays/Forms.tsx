import type { Ref } from 'react';
import { View } from 'react-native';
import { sameId } from '@/foundation/sameId';
import { themed } from '@/foundation/ui/theme';
import { Edit, MemberEdit } from './dateForms';
import { NickEdit, SendCard, type Friend } from './friendForms';
import type { BirthDate, BirthdayEntry, FamilyMember } from './records';

/** The forms that are open. Several may be open at once. */
export interface OpenForms {
  /** A `shareId`. */
  card?: string;
  nickname?: Friend;
  /** Empty for a new one. */
  birthday?: Partial<BirthdayEntry>;
  member?: FamilyMember & Partial<BirthDate>;
}

interface Props {
  open: OpenForms;
  entries: BirthdayEntry[];
  onClose: (form: keyof OpenForms, note?: string) => void;
  ref: Ref<View>;
}

/** Each form is keyed by its person, so that opening it on another starts it afresh. */
export function Forms({ open: { card, nickname, birthday, member }, entries, onClose, ref }: Props) {
  const addressee = entries.find(
    (entry): entry is BirthdayEntry & Friend => !!card && sameId(entry.shareId, card),
  );
  if (!addressee && !nickname && !birthday && !member) return null;
  return (
    <View ref={ref} style={s.forms}>
      {addressee && (
        <SendCard key={`card ${card}`} friend={addressee} onClose={(note) => onClose('card', note)} />
      )}
      {nickname && (
        <NickEdit
          key={`nickname ${nickname.shareId}`}
          friend={nickname}
          onClose={(note) => onClose('nickname', note)}
        />
      )}
      {birthday && (
        <Edit key={`birthday ${birthday.id}`} entry={birthday} onClose={() => onClose('birthday')} />
      )}
      {member && <MemberEdit key={`member ${member.id}`} member={member} onClose={() => onClose('member')} />}
    </View>
  );
}

const s = themed(() => ({ forms: { gap: 14 } }));
