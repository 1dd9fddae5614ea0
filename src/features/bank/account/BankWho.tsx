import { useState } from 'react';
import { MINUTE_MS } from '@/foundation/clock/units';
import { startGrownupTurn, startKidTurn } from '@/foundation/pins/calls';
import { PinPad } from '@/foundation/pins/PinPad';
import { isGrownupWithPin, loadPeople } from '@/foundation/session/people';
import type { Person } from '@/foundation/session/records';
import { Btn } from '@/foundation/ui/Btn';
import { useAction } from '@/foundation/ui/hooks/useAction';
import { useLoad } from '@/foundation/ui/hooks/useLoad';
import { Card, Row } from '@/foundation/ui/layout';
import { PageNotLoaded } from '@/foundation/ui/NotLoaded';
import { Places } from '@/foundation/ui/Places';
import { Screen } from '@/foundation/ui/Screen';
import { H, P } from '@/foundation/ui/text';
import { Section } from '@/foundation/ui/Section';
import { NO_KIDS } from './BankChooser';
import { PERSON_WIDTH, PersonTile } from './PersonTile';

/** A kitchen screen asks who is opening the bank, and starts their turn. */
export function BankWho() {
  const { data: people, error, reload } = useLoad('people', loadPeople, { pollMs: MINUTE_MS });
  const [chosenId, choose] = useState<string>();
  const chosen = people?.find(({ id }) => id === chosenId);
  const back = () => choose(undefined);

  function pick({ id }: Person) {
    choose(id);
    // A grown-up may have set the kid's PIN on their phone just now.
    void reload();
  }

  return (
    <Screen wide title="Bank">
      {chosen?.has_pin && <PinCard person={chosen} onCancel={back} />}
      {chosen && !chosen.has_pin && <NeedsPin name={chosen.name} onBack={back} />}
      {!chosen &&
        (people ? <People people={people} onPick={pick} /> : <PageNotLoaded spinner error={error} />)}
    </Screen>
  );
}

function People({ people, onPick }: { people: Person[]; onPick: (person: Person) => void }) {
  const kids = people.filter(({ role }) => role === 'kid');
  const grownups = people.filter(isGrownupWithPin);
  return (
    <>
      <H>Who’s opening the bank?</H>
      {kids.length === 0 && <P muted>{NO_KIDS}</P>}
      <Places least={PERSON_WIDTH}>
        {kids.map((kid) => (
          <PersonTile key={kid.id} person={kid} onPress={() => onPick(kid)} />
        ))}
      </Places>
      <Row>
        {grownups.map((grownup) => (
          <Btn key={grownup.id} label={`🔑 ${grownup.name}`} onPress={() => onPick(grownup)} />
        ))}
      </Row>
    </>
  );
}

function PinCard({ person, onCancel }: { person: Person; onCancel: () => void }) {
  const { busy, error, run } = useAction();
  const isKid = person.role === 'kid';
  const startTurn = isKid ? startKidTurn : startGrownupTurn;
  return (
    <Card style={{ width: '100%', maxWidth: 420, alignSelf: 'center' }}>
      <H style={{ textAlign: 'center' }}>{person.name}, type your PIN</H>
      <PinPad
        pics={isKid && person.pics}
        busy={busy}
        err={error}
        onSubmit={(pin) => run(() => startTurn(person.id, pin))}
        onCancel={onCancel}
      />
    </Card>
  );
}

function NeedsPin({ name, onBack }: { name: string; onBack: () => void }) {
  return (
    <Section title={`${name} needs a PIN`}>
      <P>{`${name} needs a PIN for the bank, so only ${name} can spend ${name}’s money.`}</P>
      <P muted>
        A grown-up sets one in Admin → 👨‍👩‍👦 People → 🔢 Kids’ PINs and picture PINs, or with 🔢 Set a PIN in 👋
        Who’s here? on Home.
      </P>
      <Row>
        <Btn label="Back" onPress={onBack} />
      </Row>
    </Section>
  );
}
