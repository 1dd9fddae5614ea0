import { Text, View } from 'react-native';
import { Btn } from '@/foundation/ui/Btn';
import { Card } from '@/foundation/ui/layout';
import { useNarrow } from '@/foundation/ui/Screen';
import { H } from '@/foundation/ui/text';
import { themed } from '@/foundation/ui/theme';
import type { PlayGameDef } from '@/kits/games/catalogue/records';
import { PlayerPicker } from '@/kits/games/players/PlayerPicker';
import type { GamesInfo, PlayerChoice } from '@/kits/games/records';
import { Chooser } from '@/kits/games/views/Chooser';
import { Help } from '@/kits/games/views/Help';
import { seatsOf, type Choices } from './choices';

interface Props {
  game: PlayGameDef;
  info: GamesInfo | undefined;
  choices: Choices;
  onChoices: (choices: Choices) => void;
  players: PlayerChoice;
  onPlayers: (players: PlayerChoice) => void;
  onStart: () => unknown;
}

/** How to play and who plays, before a game starts. */
export function Settings({ game, info, choices, onChoices, players, onPlayers, onStart }: Props) {
  const narrow = useNarrow();
  const { mode, opts } = choices;
  const { min, max, ask } = seatsOf(game, mode);
  return (
    <>
      <View aria-hidden style={[s.cover, narrow && s.lowCover, { backgroundColor: game.color }]}>
        <View style={[s.disc, narrow && s.smallDisc]}>
          <Text style={[s.emoji, narrow && s.smallEmoji]}>{game.emoji}</Text>
        </View>
      </View>
      {game.modes.length > 1 && (
        <Chooser
          label="Play:"
          options={game.modes}
          value={mode}
          onPick={(value) => onChoices({ mode: value, opts })}
        />
      )}
      {game.extras?.map(({ key, label, options }) => (
        <Chooser
          key={key}
          label={label}
          options={options}
          value={opts[key]}
          onPick={(value) => onChoices({ mode, opts: { ...opts, [key]: value } })}
        />
      ))}
      {info && (
        <Card>
          <H>{ask}</H>
          <PlayerPicker info={info} max={max} value={players} onChange={onPlayers} />
        </Card>
      )}
      <Btn label="Start!" kind="primary" disabled={players.length < min} onPress={onStart} style={s.start} />
      <Help lines={game.help} />
    </>
  );
}

const s = themed(() => ({
  cover: { height: 160, alignItems: 'center', justifyContent: 'center', borderRadius: 22 },
  lowCover: { height: 84 },
  disc: {
    width: 124,
    height: 124,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 999,
    backgroundColor: '#FFFFFFE6',
  },
  smallDisc: { width: 68, height: 68 },
  emoji: { fontSize: 68, color: '#000' },
  smallEmoji: { fontSize: 36 },
  start: { minHeight: 60 },
}));
