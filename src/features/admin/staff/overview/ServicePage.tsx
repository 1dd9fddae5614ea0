import { router } from 'expo-router';
import { useLoad } from '@/foundation/ui/hooks/useLoad';
import { loadService } from '../calls';
import { StaffScreen } from '../StaffScreen';
import { FamiliesTab, useFamilyFilter } from './FamiliesTab';
import { OverviewTab } from './OverviewTab';

export function ServicePage({ tab }: { tab: 'families' | 'overview' }) {
  const page = useLoad('service', loadService);
  const filter = useFamilyFilter();
  return (
    <StaffScreen title="Hobri staff" now={tab} onTab={(key) => router.setParams({ tab: key })} page={page}>
      {tab === 'families' && (
        <FamiliesTab families={page.data?.families} error={page.error} filter={filter} />
      )}
      {tab === 'overview' && page.data && <OverviewTab {...page.data.overview} />}
    </StaffScreen>
  );
}
