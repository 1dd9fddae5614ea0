import { useState } from 'react';
import { Text } from 'react-native';
import { Btn } from '@/foundation/ui/Btn';
import { useNarrow } from '@/foundation/ui/hooks/useWidth';
import { Card, Row } from '@/foundation/ui/layout';
import { personColor } from '@/foundation/ui/personColor';
import { H } from '@/foundation/ui/text';
import { c, legible, themed } from '@/foundation/ui/theme';
import type { GamesInfo, PlayerChoice } from '../records';
import { canChangePlayers, playersLine, splitAtNames, withKidFirst } from './choice';
import { PlayerPicker } from './PlayerPicker';

interface Props {
  info: GamesInfo;
  players: PlayerChoice;
  min?: number;
  max: number;
  versus?: 'cpu' | 'turns' | 'two';
  /** Also called with the same players, who only had a look and go on with their game. */
  onChange: (choice: PlayerChoice) => unknown;
  /** Called when the change card opens and closes. */
  onOpen?: (open: boolean) => unknown;
}

const AGAINST_COMPUTER = { cpu: true, turns: false, two: undefined };

/** Names the players of a running game, and lets them be changed. */
export function PlayerBar({ info, players, min = 1, max, versus = 'two', onChange, onOpen }: Props) {
  const [open, setOpen] = useState(false);
  const narrow = useNarrow();
  const seated = players.flatMap((id) => info.people.find((person) => person.id === id) ?? []);
  const line = playersLine(
    seated.map((person) => person.name),
    AGAINST_COMPUTER[versus],
  );

  function show(on: boolean) {
    setOpen(on);
    onOpen?.(on);
  }

  function play(choice: PlayerChoice) {
    show(false);
    onChange(choice);
  }

  return (
    <>
      <Row style={[s.bar, { borderColor: personColor(seated[0]) }]}>
        <Text role="heading" aria-level={2} aria-label={line} style={[s.line, narrow && s.narrowLine]}>
          🎮{' '}
          {splitAtNames(line, seated).map(({ text, player }, i) => (
            <Text key={i} style={player && { color: legible(personColor(player)) }}>
              {text}
            </Text>
          ))}
        </Text>
        {!open && canChangePlayers(info, max, players) && (
          <Btn label="👤 Change" onPress={() => show(true)} style={s.change} />
        )}
      </Row>
      {open && (
        <ChangeCard
          info={info}
          players={players}
          min={min}
          max={max}
          onPlay={play}
          onCancel={() => show(false)}
        />
      )}
    </>
  );
}

interface ChangeCardProps extends Required<Pick<Props, 'info' | 'players' | 'min' | 'max'>> {
  onPlay: (choice: PlayerChoice) => void;
  onCancel: () => void;
}

function ChangeCard({ info, players, min, max, onPlay, onCancel }: ChangeCardProps) {
  const [picked, setPicked] = useState(players);
  const choice = withKidFirst(info, picked).slice(0, max);

  return (
    <Card>
      <H>{min === 2 && max === 2 ? 'Who’s playing? Pick two' : 'Who’s playing?'}</H>
      <PlayerPicker info={info} max={max} value={choice} onChange={setPicked} />
      <Row>
        <Btn
          label="▶ Play"
          kind="primary"
          disabled={choice.length < min || choice.length > max}
          onPress={() => onPlay(choice)}
        />
        <Btn label="Cancel" onPress={onCancel} />
      </Row>
    </Card>
  );
}

const s = themed(() => ({
  bar: {
    gap: 4,
    paddingLeft: 12,
    paddingRight: 4,
    paddingVertical: 3,
    borderRadius: 18,
    borderWidth: 3,
    backgroundColor: c.card,
  },
  line: {
    flexGrow: 1,
    flexBasis: 160,
    maxWidth: '100%',
    paddingVertical: 7,
    fontSize: 24,
    fontWeight: '800',
    color: c.ink,
  },
  // A short name still fits beside "Change", also as bigger text.
  narrowLine: { paddingVertical: 10, fontSize: 19, lineHeight: 24 },
  // No higher than the line, so that a game has the same room whoever plays it.
  change: { minHeight: 44, paddingHorizontal: 10, paddingVertical: 4 },
}));
