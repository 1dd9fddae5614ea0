import { Btn } from '@/foundation/ui/Btn';
import { ChipRow } from '@/foundation/ui/ChipRow';
import { Card, Row } from '@/foundation/ui/layout';
import { Pill } from '@/foundation/ui/Pill';
import { H, P } from '@/foundation/ui/text';
import { withEmoji } from '@/foundation/words';
import type { Send } from '../kit/writes';
import { addStarterJobs, answerSuggestion, restoreJob } from './calls';
import type { HousePage } from './records';

interface Props {
  page: HousePage;
  /** Whether an area is chosen, which hides the suggestions. */
  filtered: boolean;
  send: Send;
}

/** What a grown-up can add to the jobs: the starter list, suggestions, and what was deleted. */
export function Offers({ page: { jobs, suggested, deleted }, filtered, send }: Props) {
  return (
    <>
      {!jobs.length && (
        <Card>
          <P>
            Start with a ready-made list of house jobs (filters, alarms, cleaning, weekly planning)? You can
            change or delete any of them.
          </P>
          <Btn
            label="Add the starter jobs"
            kind="primary"
            onPress={() => send(addStarterJobs, 'Starter jobs added 🏠')}
          />
        </Card>
      )}
      {!filtered &&
        suggested?.map(({ key, emoji, title, text }) => (
          <Card key={key} aria-label={`Suggested: ${title}`}>
            <P bold>{`${emoji} Suggested: ${title}`}</P>
            <P>{text}</P>
            <Row>
              <Btn
                label="Add it"
                kind="primary"
                onPress={() =>
                  send(() => answerSuggestion(key, true), 'Added. Tap the job to pick your day.')
                }
              />
              <Btn label="No thanks" onPress={() => send(() => answerSuggestion(key, false))} />
            </Row>
          </Card>
        ))}
      {deleted.length > 0 && (
        <Card>
          <H>Deleted jobs</H>
          <ChipRow>
            {deleted.map(({ id, emoji, title }) => (
              <Pill
                key={id}
                small
                label={`↩ ${withEmoji({ emoji, title })}`}
                onPress={() => send(() => restoreJob(id), 'Restored')}
              />
            ))}
          </ChipRow>
        </Card>
      )}
    </>
  );
}
