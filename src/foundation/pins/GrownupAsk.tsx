import { useEffect, useState } from 'react';
import { ActivityIndicator } from 'react-native';
import { t } from '@/foundation/language/t';
import type { Person } from '@/foundation/session/records';
import { useSession } from '@/foundation/session/session';
import { usePeople } from '@/foundation/session/usePeople';
import { Btn } from '@/foundation/ui/Btn';
import { useAction } from '@/foundation/ui/hooks/useAction';
import { Dialog } from '@/foundation/ui/overlay/Dialog';
import { Err, P } from '@/foundation/ui/text';
import { c, themed, useTheme } from '@/foundation/ui/theme';
import { answerAsk, NO_KID, serveGrownupAsks, useGrownupAsk, whoMayAnswer, type Ask } from './askGrownup';
import { startGrownupTurn, startKidTurn, withdrawTurn } from './calls';
import { PIN_CARD_WIDTH, PinPad } from './PinPad';
import { pinWayFor } from './refusal';
import { WhoChips } from './WhoChips';

function cancel() {
  withdrawTurn();
  answerAsk(false);
}

/** Draws what `askGrownup` and `askTurn` ask. Mounted once, by the screen layer. */
export function GrownupAsk() {
  useTheme();
  const { me } = useSession();
  const ask = useGrownupAsk((state) => state.ask);
  useEffect(() => serveGrownupAsks(), []);

  if (!ask || !me?.shared || me.role === 'grownup') return null;
  return <AskCard key={ask.serial} ask={ask} />;
}

function AskCard({ ask }: { ask: Ask }) {
  const [chosen, setChosen] = useState(ask.only);
  const { busy, error, run } = useAction();

  async function begin(turn: Promise<void>) {
    await turn;
    answerAsk(true);
  }

  /** A kid types a PIN only where the family wants one. */
  const beginKid = (kid: Person) =>
    begin(startKidTurn(kid.id)).catch((failure: unknown) => {
      if (pinWayFor(failure, kid) !== 'type') throw failure;
      setChosen(kid);
    });

  const startTurn = chosen?.role === 'kid' ? startKidTurn : startGrownupTurn;
  const heading = ask.kids === NO_KID ? t('🔑 Grown-up, please') : t('👋 Who’s here?');
  const title = chosen ? t('{name}, type your PIN', { name: chosen.name }) : heading;
  return (
    <Dialog title={title} layer="grownupAsk" maxWidth={PIN_CARD_WIDTH} onClose={cancel}>
      {chosen ? (
        <PinPad
          onSubmit={(pin) => run(() => begin(startTurn(chosen.id, pin)))}
          onCancel={cancel}
          err={error}
          busy={busy}
          pics={chosen.role === 'kid' && chosen.pics}
        />
      ) : (
        <>
          <P muted>{ask.reason}</P>
          <People
            ask={ask}
            busy={busy}
            onChoose={(person) => (person.role === 'kid' ? run(() => beginKid(person)) : setChosen(person))}
          />
          <Err msg={error} />
          <Btn label={t('Cancel')} onPress={cancel} />
        </>
      )}
    </Dialog>
  );
}

function People({ ask, busy, onChoose }: { ask: Ask; busy: boolean; onChoose: (person: Person) => void }) {
  const { data: family, error } = usePeople({ watch: true });
  if (!family) {
    if (error) return <Err msg={error} />;
    return <ActivityIndicator color={c.tomato} aria-label={t('Loading')} style={s.spinner} />;
  }
  const people = whoMayAnswer(family, ask);
  if (people.length === 0) {
    return <P>{t('No grown-up has a PIN yet (Admin → My grown-up PIN, on your phone).')}</P>;
  }
  return <WhoChips people={people} disabled={busy} onChoose={onChoose} />;
}

const s = themed(() => ({ spinner: { minHeight: 60 } }));
