import { View } from 'react-native';
import { toggled } from '@/foundation/toggled';
import { Section } from '@/foundation/ui/Section';
import { Tap } from '@/foundation/ui/Tap';
import { P } from '@/foundation/ui/text';
import { c, themed } from '@/foundation/ui/theme';
import type { AdminProps } from '../kit/AdminScreen';
import { tileLine } from './tileLine';

export function Features({ s: { features, hidden }, save }: AdminProps) {
  const flip = (key: string) => save({ hidden: toggled(hidden, key) }, 'Home tiles saved.');

  return (
    <Section title="🧩 Home tiles" sub="Tap one you have to show or hide its tile on Home (it still works).">
      <View>
        {features.map((feature) => {
          const { key, name, on } = feature;
          const { mark, note } = tileLine(feature, hidden.includes(key));
          return (
            <Tap
              key={key}
              role="switch"
              label={name}
              on={on && !hidden.includes(key)}
              disabled={!on}
              onPress={() => flip(key)}
              style={s.line}
            >
              <P style={s.mark}>{mark}</P>
              <P bold muted={!on} style={s.name}>
                {name}
              </P>
              <P muted>{note}</P>
            </Tap>
          );
        })}
      </View>
    </Section>
  );
}

const s = themed(() => ({
  line: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    borderTopWidth: 1,
    borderTopColor: c.line,
  },
  mark: { width: 28, textAlign: 'center' },
  name: { flex: 1 },
}));
