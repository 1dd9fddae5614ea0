import { H, P } from '@/foundation/ui/text';
import { withEmoji } from '@/foundation/words';
import { countdownShort } from '../countdown';
import type { BeatGame, BeatRun } from '../records';
import { useMoney } from '../useMoney';

/** A game's emoji and title, with its minutes and one more detail in muted type. */
export function GameHeading({ game, detail }: { game: BeatGame; detail: string }) {
  return (
    <H>
      {withEmoji(game)}{' '}
      <P muted style={{ fontWeight: '400' }}>{`· ${game.minutes} min${detail && ` · ${detail}`}`}</P>
    </H>
  );
}

export function CountdownLine({ run }: { run: BeatRun }) {
  const { emoji, many } = useMoney();
  if (!run.countdownStart) return null;
  const count = run.countdownLeft ?? run.countdownStart;
  const fate = run.state === 'running' ? 'left' : 'kept';
  return <P bold>{`${emoji} ${count} ${many} ${fate} (${countdownShort(run, emoji)})`}</P>;
}
