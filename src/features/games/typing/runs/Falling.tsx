import { useState } from 'react';
import { Text, View } from 'react-native';
import { useStore } from 'zustand';
import { clamp } from '@/foundation/clamp';
import { useLater } from '@/foundation/ui/hooks/useLater';
import { c, themed } from '@/foundation/ui/theme';
import { useSayOnChange } from '@/kits/games/voice/useSayOnChange';
import { play } from '@/kits/speech/sounds';
import { RunButtons } from '../Buttons';
import { KeyCatcher } from '../keys/KeyCatcher';
import { keyName } from '../keys/layout';
import { PictureKeyboard } from '../keys/PictureKeyboard';
import type { FallMode } from '../records';
import { usePage } from '../usePage';
import { FallingField } from './FallingField';
import { createFalling } from './fallingGame';
import { FloatingSlowDown } from './runViews';
import { canRead, useRun, type RunProps } from './useRun';

const INTROS = {
  fall: 'Type each letter before it lands on the grass. Press any key to start.',
  fallw: 'Type each word before it lands on the grass. Press any key to start.',
  falln: 'Type each word before it lands on the grass. These are our family’s words! Press any key to start.',
};

/** "F", or "cat. C, A, T." */
const announce = (text: string) =>
  text.length === 1 ? keyName(text) : `${text}. ${[...text].map(keyName).join(', ')}.`;

interface Props extends RunProps {
  mode: FallMode;
  pool: string;
  /** Without these, the pool's letters fall. */
  words?: readonly string[];
}

export function Falling({ mode, pool, words, ...run }: Props) {
  const { voice, person, onExit } = run;
  const later = useLater();
  const end = useRun(mode, run);
  const [game] = useState(() =>
    createFalling({
      pool,
      words,
      later,
      onDrop: (text) => !canRead(person) && voice.say(announce(text)),
      onCatch: () => play('tick'),
      onOver: (stats, closing) => void end(stats, () => closing),
    }),
  );
  const { phase, items, caught, missed, wrong, slow } = useStore(game.shown);
  useSayOnChange(voice, INTROS[mode]);

  const { width, height, narrow } = usePage();
  const sky = { width, height: clamp(height - 510, 200, 340), narrow };
  const [oldest] = items;
  const next = oldest?.text[oldest.typed];

  return (
    <View style={s.page}>
      <Text
        style={s.counts}
      >{`✅ ${caught}   ·   💧 ${missed}   ·   ${caught + missed} of ${game.count}`}</Text>
      <FallingField sky={sky} items={items} waiting={phase === 'waiting'} />
      {slow && <FloatingSlowDown />}
      <PictureKeyboard
        width={Math.min(width, 760)}
        maxHeight={height - sky.height - 310}
        next={next}
        wrong={wrong}
        learned={words ? undefined : pool}
        numbers={!words && /\d/.test(pool)}
        onKey={game.key}
      />
      <RunButtons voice={voice} again={next ? keyName(next) : INTROS[mode]} onExit={onExit} />
      <KeyCatcher on={phase !== 'over'} onKey={game.key} />
    </View>
  );
}

const s = themed(() => ({
  page: { gap: 8 },
  counts: { fontSize: 20, fontWeight: '800', textAlign: 'center', color: c.ink },
}));
