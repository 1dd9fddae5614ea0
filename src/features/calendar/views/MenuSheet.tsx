import { useState } from 'react';
import { View } from 'react-native';
import { Btn } from '@/foundation/ui/Btn';
import { P } from '@/foundation/ui/text';
import { themed } from '@/foundation/ui/theme';
import { longDay } from '../kit/dayNames';
import { Sheet } from '../kit/Sheet';
import type { SchoolMenu } from '../records';
import { PrintedMenu } from '../school/PrintedMenu';

/** A day's school meal, which gives way to the printed month on request. */
export function MenuSheet({ menu, day, onClose }: { menu: SchoolMenu; day: string; onClose: () => void }) {
  const [printed, setPrinted] = useState(false);
  const { title, items, kind } = menu;
  if (printed && kind) return <PrintedMenu menu={kind} day={day} zoom title={title} onClose={onClose} />;

  return (
    <Sheet open title={title} onClose={onClose}>
      <P muted>{longDay(day)}</P>
      <View style={s.items}>
        {items.map((item, line) =>
          item === 'OR' ? (
            <P key={line} muted style={s.or}>
              or
            </P>
          ) : (
            <P key={line} style={s.item}>
              • {item}
            </P>
          ),
        )}
      </View>
      <P muted>From the school menu. Menus can change.</P>
      {!!kind && <Btn label="📄 See the real menu" onPress={() => setPrinted(true)} />}
      <Btn label="OK" kind="primary" onPress={onClose} />
    </Sheet>
  );
}

const s = themed(() => ({
  items: { gap: 4 },
  item: { fontSize: 18, lineHeight: 24 },
  or: { paddingLeft: 14, fontStyle: 'italic' },
}));
