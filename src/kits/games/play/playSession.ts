import { createStore } from 'zustand/vanilla';
import { messageOf } from '@/foundation/server/errors';
import type { PlayResult, PlayReward, PlayStart } from './records';

interface PlayServer {
  openPlay: (start: PlayStart) => Promise<string>;
  finishPlay: (playId: string, result: PlayResult) => Promise<PlayReward>;
}

interface PlayState {
  /** The play on screen. Its `id` is the key of the game's view. */
  play: (PlayStart & { id: string }) | null;
  /** Set once that play is over. The reward is empty when the finish failed. */
  ending: { text: string; reward: PlayReward } | null;
  error: string;
}

const NO_PLAY: PlayState = { play: null, ending: null, error: '' };

/** One screen's plays, one after the other. None of its steps throws. */
export function createPlaySession(server: PlayServer) {
  const state = createStore(() => NO_PLAY);
  let newestStart = 0;
  let finishedId: string | undefined;

  /** What is on screen stays until the new play is open, so a failure leaves the banner or the old game there. */
  async function start(wanted: PlayStart): Promise<boolean> {
    const mine = ++newestStart;
    state.setState({ error: '' });
    try {
      const id = await server.openPlay(wanted);
      if (mine === newestStart) state.setState({ ...NO_PLAY, play: { ...wanted, id } });
      return mine === newestStart;
    } catch (failure) {
      if (mine === newestStart) state.setState({ error: messageOf(failure) });
      return false;
    }
  }

  async function end(result: PlayResult, text: string): Promise<void> {
    const { play } = state.getState();
    if (!play || play.id === finishedId) return;
    finishedId = play.id;
    const outcome = await server.finishPlay(play.id, result).then(
      (reward) => ({ ending: { text, reward } }),
      (failure: unknown) => ({ ending: { text, reward: {} }, error: messageOf(failure) }),
    );
    if (state.getState().play === play) state.setState(outcome);
  }

  function leave(): void {
    newestStart++;
    state.setState(NO_PLAY);
  }

  return { state, start, end, leave };
}
