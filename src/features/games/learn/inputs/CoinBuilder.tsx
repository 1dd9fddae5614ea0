import { useState } from 'react';
import { Text } from 'react-native';
import { HUE } from '@/foundation/ui/colors';
import { Card } from '@/foundation/ui/layout';
import { Tap } from '@/foundation/ui/Tap';
import { c, themed } from '@/foundation/ui/theme';
import { AnswerButton } from '../AnswerButton';
import { PAPER_LINE } from '../colors';
import { Coin } from '../parts/Coins';
import { addTo, builtValue, COIN_NAMES, coinsShown, takeFrom, type Counter } from './build';
import { CentredRow, DoneRow } from './pieces';
import type { InputProps } from './props';

const EMPTY: Counter = { coins: [] };

const nameOf = (cents: number) => COIN_NAMES[cents] ?? `${cents}¢ coin`;

/** An amount is paid by putting coins on the counter. */
export function CoinBuilder({ input, disabled, onDone }: InputProps<'coins'>) {
  const [build, setBuild] = useState(EMPTY);
  const empty = build.coins.length === 0;

  return (
    <Card>
      <CentredRow>
        {input.coins.map((cents) => (
          <AnswerButton
            key={cents}
            rapid
            label={`Add a ${nameOf(cents)}`}
            disabled={disabled}
            onPress={() => setBuild(addTo(build, cents))}
            style={s.add}
          >
            {(color) => (
              <>
                <Coin cents={cents} />
                <Text style={[s.name, { color }]}>{nameOf(cents)}</Text>
              </>
            )}
          </AnswerButton>
        ))}
      </CentredRow>
      <CentredRow style={s.counter}>
        {empty && <Text style={s.empty}>The counter: tap coins to put them here</Text>}
        {coinsShown(build.coins).map(({ v, i }) => (
          <Tap
            key={i}
            rapid
            label={`Take back a ${nameOf(v)}`}
            disabled={disabled}
            onPress={() => setBuild(takeFrom(build, i))}
          >
            <Coin cents={v} />
          </Tap>
        ))}
      </CentredRow>
      {input.total && <Text style={s.total}>{`On the counter: ${builtValue(build)}¢`}</Text>}
      <DoneRow
        label="✅ Pay"
        value={empty ? undefined : builtValue(build)}
        disabled={disabled}
        onDone={onDone}
        startOver={{ empty, onPress: () => setBuild(EMPTY) }}
      />
    </Card>
  );
}

const s = themed(() => ({
  add: { minWidth: 120, minHeight: 112, justifyContent: 'flex-end', borderWidth: 3 },
  name: { fontSize: 16, fontWeight: '800' },
  counter: {
    minHeight: 96,
    alignContent: 'center',
    padding: 8,
    gap: 6,
    borderRadius: 16,
    borderWidth: 3,
    borderColor: HUE.gold,
    backgroundColor: '#FFF7E0',
  },
  empty: { flexShrink: 1, fontSize: 18, textAlign: 'center', color: PAPER_LINE },
  total: { fontSize: 24, fontWeight: '900', textAlign: 'center', color: c.ink },
}));
