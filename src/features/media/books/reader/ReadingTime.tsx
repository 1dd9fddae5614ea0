import { useState } from 'react';
import { View } from 'react-native';
import { now } from '@/foundation/clock/clock';
import { Btn } from '@/foundation/ui/Btn';
import { useLoad } from '@/foundation/ui/hooks/useLoad';
import { useTicker } from '@/foundation/ui/hooks/useTicker';
import { useNarrow } from '@/foundation/ui/hooks/useWidth';
import { Row } from '@/foundation/ui/layout';
import { Sheet } from '@/foundation/ui/overlay/Sheet';
import { P } from '@/foundation/ui/text';
import { c, themed } from '@/foundation/ui/theme';
import { GrownupOk } from '@/kits/money/GrownupOk';
import { approveReading, cancelReading, startReading } from '@/kits/money/reading';
import type { Approval } from '@/kits/money/records';
import { mmss } from '@/kits/money/words';
import { loadReadingClock } from '../calls';

const CHECK = 'A grown-up checks the reading';

/** The bar where a kid starts the reading clock that earns money, and a grown-up checks at the end. */
export function ReadingTime({ kidId }: { kidId: string }) {
  const { data, error, note, setNote, write, reload, busy } = useLoad('reading clock', () =>
    loadReadingClock(kidId),
  );
  const [checking, setChecking] = useState(false);
  const running = data?.reading?.running;
  const closeCheck = () => setChecking(false);
  const startStyle = [s.button, useNarrow() && s.half];
  useTicker(!!running);
  if (!data) return null;

  async function approve(ok: Approval) {
    const { earned, mins } = await approveReading(ok)();
    closeCheck();
    await reload();
    setNote(earned > 0 ? `${mins} minutes: +${earned}! 🎉` : `${mins} minutes read. Keep going next time!`);
  }

  return (
    <>
      <View style={s.band}>
        <Row style={s.row}>
          {running ? (
            <>
              <P bold role="timer" style={s.clock}>
                ⏱ Reading time {mmss(now() - new Date(running.startedAt).getTime())}
              </P>
              <Btn
                busy={busy}
                style={s.button}
                kind="primary"
                label="Done reading"
                onPress={() => setChecking(true)}
              />
              <Btn busy={busy} style={s.button} label="Cancel" onPress={() => write(cancelReading())} />
            </>
          ) : (
            <>
              <Btn
                busy={busy}
                style={startStyle}
                label="⏱ Start reading time"
                onPress={() => write(startReading('alone'))}
              />
              <Btn
                busy={busy}
                style={startStyle}
                label="🧒 Reading to a brother or sister"
                onPress={() => write(startReading('brother'))}
              />
            </>
          )}
          {!!(error || note) && (
            <P bold role={error ? 'alert' : 'status'} style={s.message}>
              {error || note}
            </P>
          )}
        </Row>
      </View>
      {running && checking && (
        <Sheet
          label={CHECK}
          anchor="center"
          maxWidth={440}
          onClose={closeCheck}
          panelStyle={s.noPanel}
          contentStyle={s.check}
        >
          <GrownupOk title={CHECK} onOk={approve} onCancel={closeCheck} />
        </Sheet>
      )}
    </>
  );
}

const s = themed(() => ({
  band: {
    paddingHorizontal: 4,
    paddingVertical: 6,
    borderBottomWidth: 1,
    borderBottomColor: c.line,
  },
  row: { justifyContent: 'center', gap: 6 },
  clock: { fontVariant: ['tabular-nums'] },
  message: { flexShrink: 1 },
  // The check is a card of its own.
  noPanel: { borderWidth: 0, borderRadius: 0, backgroundColor: 'transparent' },
  check: { padding: 0 },
  // One above the other, the two would take the picture's room on a phone.
  half: { flexGrow: 1, flexBasis: '45%', maxWidth: 176 },
  button: { minHeight: 44, paddingHorizontal: 12, paddingVertical: 6 },
}));
