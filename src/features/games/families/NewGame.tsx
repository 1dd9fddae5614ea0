import { useState } from 'react';
import { Btn } from '@/foundation/ui/Btn';
import { useAction } from '@/foundation/ui/hooks/useAction';
import { Card, Row } from '@/foundation/ui/layout';
import { Err, H, P } from '@/foundation/ui/text';
import { withEmoji } from '@/foundation/words';
import { Chooser } from '@/kits/games/views/Chooser';
import { makeTurnGame } from './calls';
import {
  familiesOffered,
  firstPlayer,
  opponentsOffered,
  playersOffered,
  stillOffered,
  whyNoFamily,
} from './offers';
import { AT_HOME, type TurnGame, type TurnGameList } from './records';

const HOME_OPTION = { label: '🏠 Someone in our family, on another screen', value: AT_HOME };

const SIZES = [
  { label: 'Small', value: 3 },
  { label: 'Medium', value: 4 },
  { label: 'Big', value: 5 },
];

const MOVE_HOURS = [
  { label: 'Off', value: 0 },
  { label: '1 day', value: 24 },
  { label: '3 days', value: 72 },
  { label: '1 week', value: 168 },
];

interface Props {
  list: TurnGameList;
  onMade: (game: TurnGame) => void;
  onCancel: () => unknown;
}

/** Invites a connected family, or starts a game at home. */
export function NewGame({ list, onMade, onCancel }: Props) {
  const families = familiesOffered(list);
  const [familyId, setFamilyId] = useState(families[0]?.id ?? AT_HOME);
  const [game, setGame] = useState(list.catalog[0]?.key ?? 'chess');
  const [size, setSize] = useState(4);
  const [pickedPlayer, setPlayer] = useState<string>();
  const [pickedOpponent, setOpponent] = useState<string>();
  const [hours, setHours] = useState(0);
  const { busy, error, run } = useAction();

  const home = familyId === AT_HOME;
  const family = list.families.find(({ id }) => id === familyId);
  const players = playersOffered(list, home || !!family?.kids);
  const player = stillOffered(players, pickedPlayer) ?? firstPlayer(list);
  const opponents = opponentsOffered(list, player);
  const opponent = home ? stillOffered(opponents, pickedOpponent) : undefined;

  async function make() {
    const opts = game === 'dots' ? { size } : {};
    onMade(await makeTurnGame({ game, family: familyId, player, opponent, opts, moveHours: hours || null }));
  }

  return (
    <Card>
      <H>New game</H>
      <P bold>Who with?</P>
      <Chooser
        options={[...families.map(({ id, name }) => ({ label: `👪 ${name}`, value: id })), HOME_OPTION]}
        value={familyId}
        onPick={setFamilyId}
      />
      {families.length === 0 && <P muted>{whyNoFamily(list)}</P>}

      <P bold>Which game?</P>
      <Chooser
        options={list.catalog.map((row) => ({ label: withEmoji(row), value: row.key }))}
        value={game}
        onPick={setGame}
      />
      {game === 'dots' && <Chooser label="Size:" options={SIZES} value={size} onPick={setSize} />}

      <P bold>{home ? 'Who plays first?' : 'Who’s playing for us?'}</P>
      {list.role === 'kid' ? (
        <P muted>You!</P>
      ) : (
        <Chooser options={players} value={player} onPick={setPlayer} />
      )}
      {home && (
        <>
          <P bold>Against</P>
          <Chooser options={opponents} value={opponent} onPick={setOpponent} />
        </>
      )}
      {family && <P muted>{`${family.name} picks their own player when they say yes.`}</P>}

      <Chooser label="Move timer:" options={MOVE_HOURS} value={hours} onPick={setHours} />
      <Err msg={error} />
      <Row>
        <Btn
          label={home ? 'Start!' : 'Send invite'}
          kind="primary"
          busy={busy}
          disabled={home ? !opponent : !family?.games}
          onPress={() => run(make)}
        />
        <Btn label="Cancel" onPress={onCancel} />
      </Row>
    </Card>
  );
}
