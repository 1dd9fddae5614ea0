import { useState } from 'react';
import { router } from 'expo-router';
import { useMe } from '@/foundation/session/useMe';
import { Field } from '@/foundation/ui/Field';
import { Section } from '@/foundation/ui/Section';
import { P } from '@/foundation/ui/text';
import { awayFromOwnPhone } from '../kit/ownPhone';
import { adminItems, phoneOnlyNote, searchAdmin } from './items';
import { MenuCard, MenuCell } from './MenuCard';
import { ADMIN_GROUPS, type AdminItem } from './records';

export function Menu() {
  const me = useMe();
  const [text, setText] = useState('');
  const [refused, setRefused] = useState<AdminItem | null>(null);
  const items = adminItems(me.features ?? {}, !!me.staff);
  const found = text.trim() ? searchAdmin(text, items) : null;
  const away = awayFromOwnPhone(me);

  function cell(item: AdminItem) {
    const phoneOnly = away && item.own;
    function press() {
      setRefused(phoneOnly ? item : null);
      if (!phoneOnly) router.push(item.route);
    }
    return (
      <MenuCell
        key={item.id}
        label={item.label}
        sub={phoneOnly ? '📱 On your phone' : item.sub}
        note={phoneOnly && item === refused ? phoneOnlyNote(item, !!me.support) : undefined}
        onPress={press}
      />
    );
  }

  return (
    <>
      <Field
        label="🔍 Find a setting"
        aria-label="Find a setting"
        inputMode="search"
        placeholder="frame, PIN, voice, dark…"
        autoCapitalize="none"
        value={text}
        onChangeText={setText}
      />
      {found?.length === 0 ? (
        <Section title="Nothing found" sub="Try another word, or look in ❓ Help." />
      ) : found ? (
        <MenuCard title={`Found ${found.length}`}>{found.map(cell)}</MenuCard>
      ) : (
        ADMIN_GROUPS.map(({ key, title }) => {
          const rows = items.filter(({ group }) => group === key);
          return (
            rows.length > 0 && (
              <MenuCard key={key} title={title}>
                {rows.map(cell)}
              </MenuCard>
            )
          );
        })
      )}
      {away && (
        <P muted>
          {me.support
            ? 'You’re helping this family. Their PINs, pairing, invites and signing out stay theirs.'
            : 'You’re on a kitchen screen. Rows marked 📱 are done on your own phone.'}
        </P>
      )}
    </>
  );
}
