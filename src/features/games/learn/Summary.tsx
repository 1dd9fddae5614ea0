import { Text, useWindowDimensions, View } from 'react-native';
import { goBack } from '@/foundation/ui/navigation';
import { c, themed } from '@/foundation/ui/theme';
import { Banner } from '@/kits/games/views/Banner';
import { payWord } from '@/kits/money/names';
import type { summaryWords } from './round/summary';

/** The banner is centred in this share of the window's height. */
const FILLED_SHARE = 0.7;

export function Summary({
  text,
  earned,
  raceLines,
  onAgain,
}: ReturnType<typeof summaryWords> & { onAgain: () => unknown }) {
  const { height } = useWindowDimensions();
  const pay = earned === 0 ? undefined : `+${earned} ${payWord('learn', earned)}`;
  return (
    <View style={[s.summary, { minHeight: height * FILLED_SHARE }]}>
      <Banner text={text} sub={pay} onAgain={onAgain} onDone={goBack} />
      {raceLines.map((line, i) => (
        <Text key={i} style={s.racer}>
          {line}
        </Text>
      ))}
    </View>
  );
}

const s = themed(() => ({
  summary: { width: '100%', maxWidth: 720, alignSelf: 'center', justifyContent: 'center', gap: 14 },
  racer: { fontSize: 20, fontWeight: '700', textAlign: 'center', color: c.ink },
}));
