import { useEffect, type ReactNode } from 'react';
import { Text, View } from 'react-native';
import { HUE } from '@/foundation/ui/colors';
import { useNarrow } from '@/foundation/ui/hooks/useWidth';
import { Card, Row } from '@/foundation/ui/layout';
import { H, LiveText, P } from '@/foundation/ui/text';
import { c, darkNow, themed } from '@/foundation/ui/theme';
import { BigButton } from '@/kits/games/views/BigButton';
import { READING } from '@/kits/games/views/look';
import { useVoice } from '@/kits/games/voice/useVoice';

export function PassCover({ name, line, onReady }: { name: string; line: string; onReady: () => void }) {
  const { say } = useVoice();
  useEffect(
    () => say(`${line} Pass to ${name}. ${name}, tap I’m ready when only you are looking.`.trim()),
    [say, name, line],
  );
  return (
    <Card style={s.cover}>
      {!!line && (
        <P muted style={s.centred}>
          {line}
        </P>
      )}
      <H style={s.passTo}>{`👉 Pass to ${name}`}</H>
      <P>Everyone else: no peeking! 🙈</P>
      <BigButton filled color={c.tomato} label={`I’m ${name}: show my cards`} onPress={onReady} />
    </Card>
  );
}

/** A `turn` of −1 lights no seat. */
export function Seats({ items, turn }: { items: { name: string; text: string }[]; turn: number }) {
  const narrow = useNarrow();
  return (
    <Row style={s.row}>
      {items.map(({ name, text }, seat) => (
        <Text key={seat} style={[s.seat, narrow && s.smallSeat, seat === turn && s.toMove]}>
          {`${seat === turn ? '▶ ' : ''}${name}: ${text}`}
        </Text>
      ))}
    </Row>
  );
}

/** What has just happened. It keeps room for two lines, so that the cards below it stay where they are. */
export function Say({ text }: { text: string }) {
  return (
    <View style={s.sayRoom}>
      <LiveText aria-live="polite" style={s.say}>
        {text || ' '}
      </LiveText>
    </View>
  );
}

/** The cloth that the cards of all players lie on. */
export function Felt({ water, children }: { water?: boolean; children: ReactNode }) {
  const [light, dark] = water ? ['#D6EAF6', '#1F3644'] : ['#DDEEDF', '#22362A'];
  return <View style={[s.felt, { backgroundColor: darkNow() ? dark : light }]}>{children}</View>;
}

export function Centred({ label, children }: { label?: string; children: ReactNode }) {
  return (
    <Row aria-label={label} style={s.row}>
      {children}
    </Row>
  );
}

const s = themed(() => ({
  cover: {
    width: '100%',
    maxWidth: 560,
    alignSelf: 'center',
    alignItems: 'center',
    borderWidth: 3,
    borderColor: c.mustard,
  },
  passTo: { fontSize: 28, textAlign: 'center' },
  centred: { textAlign: 'center' },
  row: { justifyContent: 'center', columnGap: 6 },
  seat: {
    overflow: 'hidden',
    paddingHorizontal: 14,
    paddingVertical: 6,
    borderRadius: 20,
    borderWidth: 2,
    borderColor: c.line,
    backgroundColor: c.card,
    fontSize: 17,
    fontWeight: '800',
    color: c.ink,
  },
  smallSeat: { paddingHorizontal: 8, paddingVertical: 4, fontSize: 14 },
  toMove: { borderColor: c.mustard, backgroundColor: READING, color: HUE.ink },
  sayRoom: { minHeight: 48, justifyContent: 'center' },
  say: { fontSize: 19, lineHeight: 24, fontWeight: '800', textAlign: 'center', color: c.ink },
  felt: {
    width: '100%',
    maxWidth: 640,
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 16,
    padding: 14,
    borderRadius: 32,
  },
}));
