import { Text } from 'react-native';
import { goBack } from '@/foundation/ui/navigation';
import { c, themed } from '@/foundation/ui/theme';
import { Banner } from '@/kits/games/views/Banner';
import { payWord } from '@/kits/money/names';
import type { summaryWords } from './round/summary';

export function Summary({
  text,
  earned,
  raceLines,
  onAgain,
}: ReturnType<typeof summaryWords> & { onAgain: () => unknown }) {
  const pay = earned === 0 ? undefined : `+${earned} ${payWord('learn', earned)}`;
  return (
    <>
      <Banner text={text} sub={pay} onAgain={onAgain} onDone={goBack} />
      {raceLines.map((line, i) => (
        <Text key={i} style={s.racer}>
          {line}
        </Text>
      ))}
    </>
  );
}

const s = themed(() => ({
  racer: { fontSize: 20, fontWeight: '700', textAlign: 'center', color: c.ink },
}));
