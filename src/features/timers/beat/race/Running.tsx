import { useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { Sheet } from '@/foundation/ui/overlay/Sheet';
import { Pill } from '@/foundation/ui/Pill';
import { themed } from '@/foundation/ui/theme';
import { withEmoji } from '@/foundation/words';
import { GrownupOk } from '@/kits/money/GrownupOk';
import type { Approval } from '@/kits/money/records';
import { amountOf } from '@/kits/money/words';
import { stopRun } from '../calls';
import { countdownShort, KEEP_MORE, ranSeconds, tokensAt } from '../countdown';
import type { BeatRun } from '../records';
import { useMoney } from '../useMoney';
import { clock } from '../words';
import { Big, Players, useStage } from './stage';

interface Props {
  run: BeatRun;
  left: number;
  message: string;
  onRun?: (run: BeatRun) => unknown;
}

const HURRY_FROM_S = 10;
const CHECK = 'A grown-up who isn’t playing checks it';

const SIZES = {
  full: { title: 48, clock: 190, line: 38, track: 72, note: 24, small: 18 },
  compact: { title: 38, clock: 140, line: 30, track: 52, note: 20, small: 16 },
  low: { title: 32, clock: 96, line: 24, track: 40, note: 18, small: 15 },
  narrow: { title: 28, clock: 96, line: 22, track: 44, note: 17, small: 15 },
};

export function Running({ run, left, message, onRun }: Props) {
  const { emoji, many, words } = useMoney();
  const { narrow, compact, low } = useStage();
  const size = SIZES[narrow ? 'narrow' : low ? 'low' : compact ? 'compact' : 'full'];
  const count = tokensAt(run, left);

  return (
    <ScrollView aria-live="polite" contentContainerStyle={[s.stage, narrow && s.belowHome]}>
      <Big role="heading" size={size.title} style={!narrow && s.besideHome}>
        {withEmoji(run)}
      </Big>
      <Big
        role="timer"
        size={size.clock}
        style={[s.clock, { lineHeight: size.clock * 1.05 }, left <= HURRY_FROM_S && s.hurry]}
      >
        {clock(Math.min(left, run.total))}
      </Big>
      {count !== null && (
        <Big aria-label={`${amountOf(count, words)} left`} size={size.title}>
          {`${emoji} ${amountOf(count, words)}`}
        </Big>
      )}
      <Big size={size.line}>{message}</Big>
      <Track share={ranSeconds(left, run.total) / run.total} height={size.track} />
      <Players people={run.people} />
      {!!run.rules && <Big size={size.note}>{`⭐ ${run.rules}`}</Big>}
      {count !== null && <Big size={size.note}>{`${countdownShort(run, emoji)}. ${KEEP_MORE}`}</Big>}
      {count !== null && left <= run.total && <WeAreDone run={run} onRun={onRun} />}
      <Big size={size.small} style={s.small}>
        {count === null
          ? 'A grown-up can end it from their phone.'
          : `${CHECK} and types their PIN. The ${many} keep dropping until then!`}
      </Big>
    </ScrollView>
  );
}

function Track({ share, height }: { share: number; height: number }) {
  const figure = [s.figure, { width: height, fontSize: height * 0.7, lineHeight: height }];
  return (
    <View aria-hidden style={[s.track, { height }]}>
      <Text style={[figure, s.flag]}>🏁</Text>
      <View style={{ marginRight: height }}>
        <Text style={[figure, s.runner, { left: `${share * 100}%` }]}>🏃</Text>
      </View>
    </View>
  );
}

function WeAreDone({ run, onRun }: Pick<Props, 'run' | 'onRun'>) {
  const [checking, setChecking] = useState(false);
  const close = () => setChecking(false);

  async function stop(approval: Approval) {
    const answer = await stopRun(run.id, approval);
    close();
    if (answer.run) onRun?.(answer.run);
  }

  return (
    <>
      <Pill
        label="✋ We’re done!"
        fontSize={24}
        minHeight={60}
        onPress={() => setChecking(true)}
        style={s.done}
      />
      {checking && (
        <Sheet
          label={CHECK}
          anchor="center"
          maxWidth={440}
          backdropCloses={false}
          onClose={close}
          panelStyle={s.panel}
          contentStyle={s.check}
        >
          <GrownupOk title={CHECK} onOk={stop} onCancel={close} />
        </Sheet>
      )}
    </>
  );
}

const s = themed(() => ({
  stage: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 14, padding: 20 },
  belowHome: { paddingTop: 64 },
  besideHome: { paddingHorizontal: 110 },
  clock: { fontWeight: '900', fontVariant: ['tabular-nums'] },
  hurry: { color: '#FFE066' },
  small: { fontWeight: '600' },
  track: { width: '100%', maxWidth: 1100, borderRadius: 999, backgroundColor: 'rgba(255, 255, 255, 0.25)' },
  figure: { position: 'absolute', textAlign: 'center' },
  flag: { right: 0 },
  // Mirrored, because the emoji faces left.
  runner: { transform: [{ scaleX: -1 }] },
  done: { paddingHorizontal: 32, borderWidth: 0 },
  panel: { borderWidth: 0, borderRadius: 18 },
  check: { padding: 0 },
}));
