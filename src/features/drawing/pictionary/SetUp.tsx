import { Btn } from '@/foundation/ui/Btn';
import { Choice } from '@/foundation/ui/Choice';
import { goBack } from '@/foundation/ui/navigation';
import { Err, H } from '@/foundation/ui/text';
import { playGame } from '@/kits/games/catalogue/play';
import { rewardLine } from '@/kits/games/play/rewardLine';
import { PlayerPicker } from '@/kits/games/players/PlayerPicker';
import { Banner } from '@/kits/games/views/Banner';
import { Chooser } from '@/kits/games/views/Chooser';
import { GettingReady } from '@/kits/games/views/GettingReady';
import { Help } from '@/kits/games/views/Help';
import { PLAYERS } from './game';
import type { PictionaryTable } from './usePictionary';

const TIMES = [
  [60, '1 min'],
  [90, '1½ min'],
  [120, '2 min'],
] as const;
/** Narrow enough for all three to stand on one line beside a small tablet's paper, also in big text. */
const TIME_BUTTON = { paddingHorizontal: 12 };

const DRAWS_EACH = [
  { label: 'Once', value: 1 },
  { label: 'Twice', value: 2 },
];

/** In the narrow panel the scores start on a line of their own. */
const forPanel = (text: string) => text.replace('!  ', '!\n');

/** The panel between games: the last one's banner, or the choices for the next. */
export function SetUp({ table }: { table: PictionaryTable }) {
  const { ending, error, start } = table;
  return (
    <>
      <Err msg={error} />
      {ending ? (
        <Banner
          text={forPanel(ending.text)}
          sub={rewardLine({ ...ending.reward, tooFast: false }, 'play')}
          onAgain={start}
          onDone={goBack}
        />
      ) : (
        <Choices table={table} />
      )}
    </>
  );
}

function Choices({ table }: { table: PictionaryTable }) {
  const { info, players, setPlayers, choices, setChoices, start } = table;
  return (
    <>
      <Choice
        label="Time:"
        options={TIMES}
        value={choices.seconds}
        onChange={(seconds) => setChoices({ ...choices, seconds })}
        buttonStyle={TIME_BUTTON}
      />
      <Chooser
        label="Each draws:"
        options={DRAWS_EACH}
        value={choices.drawsEach}
        onPick={(drawsEach) => setChoices({ ...choices, drawsEach })}
      />
      <H>Who’s playing? Pick 2 to 6</H>
      {info ? (
        <>
          <PlayerPicker info={info} max={PLAYERS.max} value={players} onChange={setPlayers} />
          <Btn
            label="Start!"
            kind="primary"
            disabled={players.length < PLAYERS.min || players.length > PLAYERS.max}
            onPress={start}
          />
          <Help lines={playGame('pict')?.help ?? []} />
        </>
      ) : (
        // What stands below the players waits for them, or they would push it away from under a finger.
        <GettingReady />
      )}
    </>
  );
}
