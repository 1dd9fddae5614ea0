import { router } from 'expo-router';
import { READY } from '@/foundation/session/features';
import { useMe } from '@/foundation/session/useMe';
import { ChipRow } from '@/foundation/ui/ChipRow';
import { Pill } from '@/foundation/ui/Pill';
import { PillChoices } from '@/foundation/ui/PillChoices';
import { JOB_AREAS, type HouseJob, type JobArea } from './records';

export interface JobFilter {
  /** The empty text for all areas. */
  area: JobArea | '';
  lately: boolean;
}

interface Props {
  jobs: HouseJob[];
  filter: JobFilter;
  onChange: (filter: JobFilter) => void;
}

export function Filters({ jobs, filter: { area, lately }, onChange }: Props) {
  const { features } = useMe();
  const areas = JOB_AREAS.filter(([key]) => jobs.some((job) => job.area === key));
  return (
    <ChipRow oneLine>
      <PillChoices<JobFilter['area']>
        options={[['', 'All'], ...areas]}
        value={lately ? undefined : area}
        onChange={(chosen) => onChange({ area: chosen, lately: false })}
      />
      <Pill label="📜 Done lately" on={lately} onPress={() => onChange({ area, lately: !lately })} />
      {features.garden && <Pill label="🌱 Garden" onPress={() => router.push(READY.garden)} />}
    </ChipRow>
  );
}
