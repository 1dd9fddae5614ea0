import { useEffect, useState } from 'react';
import { ActivityIndicator } from 'react-native';
import { t } from '@/foundation/language/t';
import type { Person } from '@/foundation/session/records';
import { useSession } from '@/foundation/session/session';
import { Btn } from '@/foundation/ui/Btn';
import { useAction } from '@/foundation/ui/hooks/useAction';
import { Dialog } from '@/foundation/ui/overlay/Dialog';
import { P } from '@/foundation/ui/text';
import { c, themed, useTheme } from '@/foundation/ui/theme';
import { answerAsk, serveGrownupAsks, useGrownupAsk } from './askGrownup';
import { startGrownupTurn } from './calls';
import { GrownupChips } from './GrownupChips';
import { PIN_CARD_WIDTH, PinPad } from './PinPad';

const cancel = () => answerAsk(false);

/** Draws what `askGrownup` asks. Mounted once, by the screen layer. */
export function GrownupAsk() {
  useTheme();
  const { me } = useSession();
  const ask = useGrownupAsk((state) => state.ask);
  useEffect(() => serveGrownupAsks(), []);

  if (!ask || !me?.shared || me.role === 'grownup') return null;
  return <AskCard key={ask.serial} reason={ask.reason} />;
}

function AskCard({ reason }: { reason: string }) {
  const [chosen, setChosen] = useState<Person | null>(null);
  const { busy, error, run } = useAction();

  async function submit({ id }: Person, pin: string) {
    if (await run(() => startGrownupTurn(id, pin))) answerAsk(true);
  }

  const title = chosen ? t('{name}, type your PIN', { name: chosen.name }) : t('🔑 Grown-up, please');
  return (
    <Dialog title={title} layer="grownupAsk" maxWidth={PIN_CARD_WIDTH} onClose={cancel}>
      {chosen ? (
        <PinPad onSubmit={(pin) => submit(chosen, pin)} onCancel={cancel} err={error} busy={busy} />
      ) : (
        <>
          <P muted>{reason}</P>
          <Grownups onChoose={setChosen} />
          <Btn label={t('Cancel')} onPress={cancel} />
        </>
      )}
    </Dialog>
  );
}

function Grownups({ onChoose }: { onChoose: (grownup: Person) => void }) {
  const grownups = useGrownupAsk((state) => state.grownups);
  if (!grownups) return <ActivityIndicator color={c.tomato} aria-label={t('Loading')} style={s.spinner} />;
  if (grownups.length === 0) {
    return <P>{t('No grown-up has a PIN yet (Admin → My grown-up PIN, on your phone).')}</P>;
  }
  return <GrownupChips grownups={grownups} onChoose={onChoose} />;
}

const s = themed(() => ({ spinner: { minHeight: 60 } }));
