import { useEffect } from 'react';
import { useStore } from 'zustand';
import { Err } from '@/foundation/ui/text';
import { ApproveCard } from './ApproveCard';
import { AllSetCard, HandOffCard, WhoseCard } from './endCards';
import { ProgressCard } from './ProgressCard';
import { frameSetup } from './setupStore';
import { FindingCard, IntroCard, PickCard, ReadyCard } from './startCards';
import type { SetupWho } from './who';

/** The cards of the stage that the setup is at. */
export function SetupStages({ who }: { who: SetupWho }) {
  const setup = useStore(frameSetup);
  const { stage, steps, whose, error } = setup;
  const start = () => setup.start(who);
  const signedIn = who !== 'handoff';
  useEffect(() => setup.leave, [setup.leave]);
  const finished = stage === 'done' && steps.close?.status !== 'doing';

  return (
    <>
      <Err msg={error} />
      {stage === 'intro' && <IntroCard signedIn={signedIn} onFind={setup.find} />}
      {stage === 'finding' && <FindingCard />}
      {stage === 'pick' && <PickCard setup={setup} />}
      {stage === 'ready' && <ReadyCard setup={setup} onStart={start} />}
      {(stage === 'running' || stage === 'pair' || stage === 'done') && (
        <ProgressCard steps={steps} asking={setup.asking} onRetry={error ? start : undefined} />
      )}
      {stage === 'pair' && !whose && <WhoseCard onMine={setup.keep} onTheirs={setup.handOff} />}
      {stage === 'pair' && whose === 'mine' && (
        <ApproveCard
          onApproved={() => void setup.finish({ status: 'done' })}
          onSkip={() => setup.finish({ status: 'skip', note: 'Already paired.' })}
        />
      )}
      {finished && (whose === 'theirs' ? <HandOffCard signedIn={signedIn} /> : <AllSetCard />)}
    </>
  );
}
