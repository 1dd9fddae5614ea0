import { useEffect } from 'react';
import { create } from 'zustand';
import { askTurn, sameKid } from '@/foundation/pins/askGrownup';
import type { MeRecord } from '@/foundation/session/records';
import { Btn } from '../Btn';
import { useFocused } from '../hooks/useFocused';
import { useGivesFocusBack } from '../keyboard/useKeyboard';
import { Card, EndRow } from '../layout';
import { ask } from '../overlay/ask';
import { SheetBody } from '../overlay/SheetBody';
import { H, P } from '../text';
import { themed, useTheme } from '../theme';

interface Props {
  writer: MeRecord;
  onHome: () => void;
  onThrowAway: () => void;
}

/** Whether people see a cover, and not the page at whose address it stands. */
export const useCoverShows = create(() => false);

/** Stands in for a screen whose writer's turn has ended, until they or a grown-up go on. */
export function DraftCover({ writer, onHome, onThrowAway }: Props) {
  useTheme();
  const focused = useFocused();
  useEffect(() => {
    if (!focused) return;
    useCoverShows.setState(true, true);
    return () => useCoverShows.setState(false, true);
  }, [focused]);
  useGivesFocusBack();
  const name = writer.me?.name ?? '';
  const who = `${name} or ${writer.role === 'grownup' ? 'another' : 'a'} grown-up can go on.`;

  async function throwAway() {
    const question = `Throw away what ${name} wrote?`;
    if (await ask(question, { danger: 'Throw away', no: 'Keep it' })) onThrowAway();
  }

  return (
    <SheetBody contentContainerStyle={s.page}>
      <Card style={s.card}>
        <H>✏️ {name} was writing here</H>
        <P muted>Nothing is lost. {who}</P>
        <EndRow>
          <Btn label="Throw away" kind="danger" onPress={throwAway} style={s.apart} />
          <Btn label="⌂ Home" onPress={onHome} />
          <Btn label="Go on" kind="primary" onPress={() => askTurn(who, sameKid(writer))} />
        </EndRow>
      </Card>
    </SheetBody>
  );
}

const s = themed(() => ({
  page: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: 16 },
  card: { width: '100%', maxWidth: 440, padding: 20, gap: 14 },
  apart: { marginRight: 'auto' },
}));
