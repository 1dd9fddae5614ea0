import { useEffect, useState } from 'react';
import { Text, View } from 'react-native';
import { useStore } from 'zustand';
import { Btn } from '@/foundation/ui/Btn';
import { useLater } from '@/foundation/ui/hooks/useLater';
import { usePageWidth } from '@/foundation/ui/hooks/useWidth';
import { Row } from '@/foundation/ui/layout';
import { Tap } from '@/foundation/ui/Tap';
import { c, legible, themed } from '@/foundation/ui/theme';
import type { GameProps } from '@/kits/games/play/records';
import { Pop } from '@/kits/games/views/Pop';
import { usePlayVoice } from '../../kit/playVoice';
import { Glyph } from '../kit/boardViews';
import { KeyTiles } from '../kit/tools';
import { createSpelling } from './spellingGame';
import { isUsed, makeTask } from './spellingRules';

const HURRY_SECONDS = 10;
const SLOT_GAP = 6;

export function Spelling({ mode, opts, onEnd }: GameProps) {
  const later = useLater();
  const [task] = useState(() => makeTask(mode, opts));
  const { say } = usePlayVoice();
  const [game] = useState(() => createSpelling(task, { later, onEnd, say }));
  const { placed, hinted, wrong, done, left, streak } = useStore(game.state);

  useEffect(() => game.begin(), [game]);

  const { w, e } = task.word;
  // A long word keeps to one line on a phone.
  const room = usePageWidth() + SLOT_GAP;
  const slot = Math.min(w.length > 7 ? 46 : 58, Math.floor(room / w.length) - SLOT_GAP);
  return (
    <View style={s.game}>
      <View style={s.top}>
        {task.listening && !done ? (
          <Btn label="🔊 Hear it again" kind="primary" onPress={game.sayAgain} style={s.hear} />
        ) : (
          <Pop>
            <Glyph size={110}>{e}</Glyph>
          </Pop>
        )}
      </View>
      <View style={s.slots}>
        {[...w].map((_, i) => {
          const letter = placed[i]?.ch;
          return (
            <Tap
              key={i}
              label={letter ? `${letter}, tap to take back` : 'empty'}
              disabled={!letter}
              onPress={() => game.takeBack(i)}
              style={[s.slot, { width: slot, height: slot + 8 }, !!letter && s.filled, wrong && s.wrong]}
            >
              <Glyph size={slot * 0.62} color={wrong ? legible(c.danger) : c.ink}>
                {letter}
              </Glyph>
            </Tap>
          );
        })}
      </View>
      <KeyTiles
        label="Letters"
        side={task.tiles ? 66 : 54}
        keys={task.keys.map((face, key) => ({
          face,
          disabled: isUsed(task, placed, key),
          onPress: () => game.press(key),
        }))}
      />
      <Row style={s.foot}>
        <Text style={[s.fact, left <= HURRY_SECONDS && s.hurry]}>{`⏱ ${left} seconds`}</Text>
        {streak > 0 && <Text style={s.fact}>{`⭐ ${streak} in a row`}</Text>}
        <Btn label={hinted ? '💡 Hint used' : '💡 1 hint'} disabled={hinted} onPress={game.hint} />
      </Row>
    </View>
  );
}

const s = themed(() => ({
  game: { alignItems: 'center', gap: 20, paddingBottom: 8 },
  top: { height: 136, justifyContent: 'center' },
  hear: { minHeight: 80, paddingHorizontal: 40 },
  slots: { flexDirection: 'row', gap: SLOT_GAP },
  slot: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    borderWidth: 3,
    borderStyle: 'dashed',
    borderColor: c.muted,
    backgroundColor: c.card,
  },
  filled: { borderStyle: 'solid', borderColor: c.basil },
  wrong: { borderColor: c.danger },
  foot: { justifyContent: 'center', columnGap: 20 },
  fact: { fontSize: 18, fontWeight: '800', fontVariant: ['tabular-nums'], color: c.ink },
  hurry: { color: legible(c.danger) },
}));
