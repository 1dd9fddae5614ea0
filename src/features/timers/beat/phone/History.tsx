import { useState } from 'react';
import { fmtAt, type FormatOptions } from '@/foundation/clock/familyTime';
import { Btn } from '@/foundation/ui/Btn';
import { Card, Row } from '@/foundation/ui/layout';
import { NotLoaded } from '@/foundation/ui/NotLoaded';
import { Outcome } from '@/foundation/ui/Outcome';
import { P } from '@/foundation/ui/text';
import { dotted } from '@/foundation/words';
import { giveTokens, useBeatHistory } from '../calls';
import { countdownShort } from '../countdown';
import type { BeatRun, TokenAmounts } from '../records';
import { useMoney } from '../useMoney';
import { nameList, runStatus, tokenList } from '../words';
import { GiveTokens } from './GiveTokens';
import { GameHeading } from './runLines';

const STARTED: FormatOptions = {
  year: 'numeric',
  month: 'numeric',
  day: 'numeric',
  hour: 'numeric',
  minute: '2-digit',
  second: '2-digit',
};

function outcomeOf(run: BeatRun, many: string): string {
  if (run.state === 'stopped') return 'Cancelled';
  return run.state === 'starred' ? tokenList(run, ' ⭐') : dotted(nameList(run.people), runStatus(run, many));
}

export function History({ canGive = false }: { canGive?: boolean }) {
  const { heading, emoji, many } = useMoney();
  const loaded = useBeatHistory();
  const { note, setNote, write } = loaded;
  const [givingId, setGivingId] = useState<string>();
  const history = loaded.data?.history;

  function openForm({ id }: BeatRun) {
    setNote('');
    setGivingId(id);
  }

  async function give({ id, title }: BeatRun, tokens: TokenAmounts) {
    if (await write(() => giveTokens(id, tokens), `✓ ${heading} given for ${title}.`)) setGivingId(undefined);
  }

  const giving = (run: BeatRun) =>
    run.id === givingId ? (
      <GiveTokens run={run} onGive={(tokens) => give(run, tokens)} onCancel={() => setGivingId(undefined)} />
    ) : (
      <Row>
        <Btn label={`⭐ Give ${many}`} kind="primary" onPress={() => openForm(run)} />
      </Row>
    );

  return (
    <>
      <Outcome error={loaded.error} note={note} />
      {!history && <NotLoaded quiet error={loaded.error} />}
      {history?.length === 0 && <P muted>No games played yet.</P>}
      {history?.map((run) => (
        <Card key={run.id} aria-label={run.title}>
          <GameHeading game={run} detail={fmtAt(run.started_at, STARTED)} />
          <P>{outcomeOf(run, many)}</P>
          {run.state === 'done' && !!run.countdownStart && (
            <P muted>
              {`${emoji} ${run.countdownLeft ?? run.countdownStart} left at the finish (${countdownShort(run, emoji)})`}
            </P>
          )}
          {run.state === 'done' && canGive && giving(run)}
        </Card>
      ))}
    </>
  );
}
