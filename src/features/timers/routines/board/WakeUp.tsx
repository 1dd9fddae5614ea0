import { useEffect, useState } from 'react';
import { Text, View } from 'react-native';
import { now } from '@/foundation/clock/clock';
import { canSetVolume, louder } from '@/foundation/deviceVolume';
import { useBack } from '@/foundation/ui/hooks/useBack';
import { useFocused } from '@/foundation/ui/hooks/useFocused';
import { useStable } from '@/foundation/ui/hooks/useStable';
import { Overlay } from '@/foundation/ui/overlay/Overlay';
import { Shield } from '@/foundation/ui/overlay/Shield';
import { Tap } from '@/foundation/ui/Tap';
import { c, themed } from '@/foundation/ui/theme';
import { play } from '@/kits/speech/sounds';
import { speak } from '@/kits/speech/speech';
import type { RoutineRun } from '../records';
import { startWakeAlarm, WAKE_FOR_MS, type WakePorts } from './wakeAlarm';

/** The runs whose alarm was stopped or ran out since the app started. */
const dismissed = new Set<string>();

const DEVICE: WakePorts = { play, say: (text) => speak(text, '', 'beat'), canSetVolume, louder };

export function WakeUp({ run, first }: { run: RoutineRun; first: string }) {
  const startAt = Date.parse(run.startAt);
  const [due, setDue] = useState(() => !dismissed.has(run.id) && now() - startAt < WAKE_FOR_MS);
  // It rings only while this screen is on top, where it can be stopped.
  const ringing = useFocused() && due;
  const dismiss = useStable(() => {
    dismissed.add(run.id);
    setDue(false);
  });

  useBack(dismiss, ringing);
  useEffect(() => {
    if (ringing) return startWakeAlarm({ startAt, first, onRunOut: dismiss }, DEVICE);
  }, [ringing, startAt, first, dismiss]);

  if (!ringing) return null;
  return (
    <Overlay layer="wakeUp" modal>
      <Tap label="I'm up" onPress={dismiss} pressedOpacity={1} style={s.veil}>
        <Text style={s.sun}>☀️</Text>
        <Text style={s.greeting}>Good morning!</Text>
        <View style={s.pill}>
          <Text style={s.answer}>I’m up!</Text>
        </View>
      </Tap>
      <Shield layer="wakeUp" />
    </Overlay>
  );
}

const s = themed(() => ({
  veil: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 24,
    paddingHorizontal: 16,
    backgroundColor: 'rgba(20, 16, 12, 0.94)',
  },
  sun: { fontSize: 140 },
  greeting: { fontSize: 46, fontWeight: '900', color: '#fff', textAlign: 'center' },
  pill: { paddingHorizontal: 56, paddingVertical: 20, borderRadius: 999, backgroundColor: c.basil },
  answer: { fontSize: 36, fontWeight: '900', color: '#fff' },
}));
