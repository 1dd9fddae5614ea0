import { Text, View } from 'react-native';
import { Row } from '@/foundation/ui/layout';
import { PlusMinus } from '@/foundation/ui/Stepper';
import { c, themed } from '@/foundation/ui/theme';
import { factorLabel, fmtAmount, servingsOf } from './amounts/amounts';
import { LEAST_FACTOR, MOST_FACTOR, steppedFactor } from './amounts/servings';
import { Muted } from './blocks';
import { Chip } from './buttons';

const QUICK_FACTORS = [0.5, 2, 3];

interface Props {
  /** The recipe's own servings text. */
  written: string | null | undefined;
  factor: number;
  setFactor: (factor: number) => unknown;
  tidy: boolean;
  setTidy: (tidy: boolean) => void;
}

export function ServingsBar({ written, factor, setFactor, tidy, setTidy }: Props) {
  const base = servingsOf(written);
  const counted = base ? 'servings' : 'batches';

  return (
    <View style={s.bar}>
      <Row style={s.row}>
        <Text style={s.label}>{base ? 'Serves' : 'Batches'}</Text>
        <PlusMinus
          show={base ? fmtAmount(base * factor) : factorLabel(factor)}
          spoken={[`Fewer ${counted}`, `More ${counted}`]}
          size={40}
          atStart={factor <= LEAST_FACTOR}
          atEnd={factor >= MOST_FACTOR}
          onStep={(by) => setFactor(steppedFactor(factor, base, by))}
        />
        <Row style={s.row}>
          {QUICK_FACTORS.map((quick) => {
            const on = Math.abs(factor - quick) < 1e-6;
            return (
              <Chip
                key={quick}
                label={factorLabel(quick)}
                on={on}
                onPress={() => setFactor(on ? 1 : quick)}
              />
            );
          })}
        </Row>
        {factor !== 1 && <Chip label="As written" onPress={() => setFactor(1)} />}
      </Row>
      {factor !== 1 && (
        <Row style={s.row}>
          <Muted small>
            {base ? `Written for ${written}.` : 'The recipe doesn’t say how many it serves.'}
          </Muted>
          <Chip
            label={`${tidy ? '✓ ' : ''}Tidy units (3 tsp → 1 tbsp)`}
            on={tidy}
            onPress={() => setTidy(!tidy)}
          />
        </Row>
      )}
    </View>
  );
}

const s = themed(() => ({
  bar: { gap: 8 },
  row: { gap: 6 },
  label: { fontSize: 15, fontWeight: '700', color: c.ink },
}));
