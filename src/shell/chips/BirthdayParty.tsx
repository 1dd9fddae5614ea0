import { useEffect, useState } from 'react';
import { Text, useWindowDimensions } from 'react-native';
import type { BirthdayEntry, BirthdaysInfo } from '@/features/calendar/birthdays/records';
import { Confetti } from '@/features/dinner/kit/Confetti';
import { now } from '@/foundation/clock/clock';
import { familyClock } from '@/foundation/clock/familyTime';
import { MINUTE_MS } from '@/foundation/clock/units';
import { hold } from '@/foundation/session/idle';
import { useBack } from '@/foundation/ui/hooks/useBack';
import { useTimeout } from '@/foundation/ui/hooks/useTimeout';
import { Overlay } from '@/foundation/ui/overlay/Overlay';
import { Shield } from '@/foundation/ui/overlay/Shield';
import { Tap } from '@/foundation/ui/Tap';
import { c, legible, themed } from '@/foundation/ui/theme';
import { speak } from '@/kits/speech/speech';
import { browserStorage } from '@/native/browserStorage';
import { firstName } from './chips';
import { createParties, greeting } from './parties';

const CHECK_MS = 60_000;
/** Nobody may be there to close it, and it covers whatever comes after it. */
const PARTY_MS = 10 * MINUTE_MS;
const HOLD = 'birthday-party';

const takeParty = createParties(browserStorage);

/** Covers the kitchen screen once on each of the family's birthdays. */
export function BirthdayParty({ info }: { info: BirthdaysInfo }) {
  const [star, setStar] = useState<BirthdayEntry | null>(null);

  useEffect(() => {
    if (star) return;
    const check = () => {
      const due = takeParty(info, familyClock(now()));
      if (!due) return;
      setStar(due);
      speak(greeting(due), '', 'say');
    };
    check();
    const period = setInterval(check, CHECK_MS);
    return () => clearInterval(period);
  }, [info, star]);

  return star && <Party star={star} onClose={() => setStar(null)} />;
}

function Party({ star, onClose }: { star: BirthdayEntry; onClose: () => void }) {
  const { width, height } = useWindowDimensions();
  useBack(onClose);
  useTimeout(onClose, PARTY_MS);
  useEffect(() => {
    hold(HOLD, true);
    return () => hold(HOLD, false);
  }, []);
  const size = Math.min(width, height);
  const name = firstName(star);

  return (
    <Overlay layer="party" modal>
      <Tap label="Close" onPress={onClose} pressedOpacity={1} style={s.party}>
        <Text style={{ fontSize: size * 0.28 }}>🎂</Text>
        <Text style={[s.wish, { fontSize: size * 0.1 }]}>Happy birthday, {name}!</Text>
        {!!star.turns && (
          <Text style={[s.age, { fontSize: size * 0.055 }]}>
            {name} is {star.turns} today 🎉
          </Text>
        )}
        <Text style={s.hint}>Tap to close</Text>
      </Tap>
      <Confetti seed={star.key} />
      <Shield layer="party" />
    </Overlay>
  );
}

const s = themed(() => ({
  party: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 14,
    padding: 24,
    backgroundColor: c.cream,
  },
  wish: { fontWeight: '800', textAlign: 'center', color: legible(c.plum) },
  age: { fontWeight: '700', textAlign: 'center', color: c.ink },
  hint: { marginTop: 12, fontSize: 18, color: c.muted },
}));
