import { Fragment, useState } from 'react';
import { useMe } from '@/foundation/session/useMe';
import type { Loaded } from '@/foundation/ui/hooks/useLoad';
import { P } from '@/foundation/ui/text';
import { Group } from '../kit/text';
import type { Send } from '../kit/writes';
import { checkJob, finishJob, putOffJob, withDone } from './calls';
import { JobCard } from './JobCard';
import { dueGroups } from './jobs';
import { MoveSheet, WhoSheet } from './jobSheets';
import type { HouseJob, HousePage } from './records';

interface Props extends Pick<HousePage, 'jobs' | 'people'>, Pick<Loaded<HousePage>, 'edit'> {
  send: Send;
  onEdit: (job: HouseJob) => void;
}

/** The jobs by when they are due, and the sheets that their buttons open. */
export function JobList({ jobs, people, edit, send, onEdit }: Props) {
  const kid = useMe().role === 'kid';
  const [asked, setAsked] = useState<{ what: 'who' | 'move'; job: HouseJob } | null>(null);
  const close = () => setAsked(null);

  function finish(job: HouseJob, personId?: string | null) {
    close();
    // A job that didn't show as done on a slow line would be finished again, and then skip its next day.
    edit((shown) => withDone(shown, job.id, personId));
    return send(() => finishJob(job.id, personId), `✓ ${job.title}`);
  }

  function move(job: HouseJob, days: number) {
    close();
    return send(() => putOffJob(job.id, days), `Moved: ${job.title}`);
  }

  const check = (job: HouseJob, need: boolean) =>
    send(() => checkJob(job.id, need), need ? 'Okay, it’s on today’s list' : '👍 We’ll check again later');

  return (
    <>
      {!jobs.length && <P muted>Nothing here.</P>}
      {dueGroups(jobs).map((group) => (
        <Fragment key={group.name}>
          <Group>{group.name}</Group>
          {group.jobs.map((job) => (
            <JobCard
              key={job.id}
              job={job}
              onEdit={() => onEdit(job)}
              onDone={() => (kid ? finish(job) : setAsked({ what: 'who', job }))}
              onLater={() => setAsked({ what: 'move', job })}
              onCheck={(need) => check(job, need)}
            />
          ))}
        </Fragment>
      ))}
      {asked?.what === 'who' && (
        <WhoSheet job={asked.job} people={people} onPick={(who) => finish(asked.job, who)} onClose={close} />
      )}
      {asked?.what === 'move' && (
        <MoveSheet job={asked.job} onPick={(days) => move(asked.job, days)} onClose={close} />
      )}
    </>
  );
}
