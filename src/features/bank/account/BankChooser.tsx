import { router } from 'expo-router';
import { useMe } from '@/foundation/session/useMe';
import { Btn } from '@/foundation/ui/Btn';
import { Row } from '@/foundation/ui/layout';
import { NotLoaded } from '@/foundation/ui/NotLoaded';
import { Places } from '@/foundation/ui/Places';
import { HeaderBtn, Screen } from '@/foundation/ui/Screen';
import { H, P } from '@/foundation/ui/text';
import { Section } from '@/foundation/ui/Section';
import { PERSON_WIDTH, PersonTile } from './PersonTile';
import type { BankKid, BankKids } from './records';

export const NO_KIDS = 'No kids yet. Add them in Family.';

interface Props {
  list?: BankKids;
  error: string;
  onPick: (personId: string) => void;
}

/** A grown-up picks whose bank to open. */
export function BankChooser({ list, error, onPick }: Props) {
  const myId = useMe().me?.id;
  const rows = list?.kids ?? [];
  const kids = rows.filter(({ role }) => role !== 'grownup');
  const mine = rows.filter(({ id }) => id === myId);
  const others = rows.filter(({ id, role }) => role === 'grownup' && id !== myId);

  const cards = (people: BankKid[]) => (
    <Places least={PERSON_WIDTH}>
      {people.map((person) => (
        <PersonTile
          key={person.id}
          person={person}
          label={person.id === myId ? 'My bank' : person.name}
          sub={`${person.tokens} to spend · ${person.saved} saved`}
          onPress={() => onPick(person.id)}
        />
      ))}
    </Places>
  );

  return (
    <Screen
      wide
      title="Bank"
      right={<HeaderBtn label="Settings" onPress={() => router.push('/bank/settings')} />}
    >
      {mine.length > 0 && cards(mine)}
      <H>{list?.grownups ? 'Kids’ banks' : 'Whose bank?'}</H>
      {!list && <NotLoaded error={error} spinner />}
      {list && (kids.length > 0 ? cards(kids) : <P muted>{NO_KIDS}</P>)}
      {others.length > 0 && (
        <>
          <H>Grown-ups’ banks</H>
          {cards(others)}
        </>
      )}
      {/* Not before the tiles, which would push it down under a finger. */}
      {(!!list || !!error) && (
        <Section
          title="💵 Who owes who"
          sub="Real money between grown-ups: “Dad owes Mom $20 for groceries”. Never mixed with the kids’ bank."
        >
          <Row>
            <Btn kind="primary" label="💵 Who owes who" onPress={() => router.push('/bank/owe')} />
          </Row>
        </Section>
      )}
    </Screen>
  );
}
