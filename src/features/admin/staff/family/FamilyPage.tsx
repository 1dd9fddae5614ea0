import { useLoad } from '@/foundation/ui/hooks/useLoad';
import { NotLoaded } from '@/foundation/ui/NotLoaded';
import { Settling } from '@/foundation/ui/Settling';
import { loadFamily } from '../calls';
import { LinesCard } from '../LinesCard';
import { StaffScreen } from '../StaffScreen';
import { ChannelCard, FactsCard, HelpCard, NotesCard } from './cards';
import { DevicesCard } from './DevicesCard';
import { FeaturesCard } from './FeaturesCard';
import { errorLine, logLine } from './lines';

export function FamilyPage({ id = '' }: { id?: string }) {
  const page = useLoad(id ? `staff family ${id}` : null, () => loadFamily(id));
  const view = page.data;
  return (
    <StaffScreen title={view?.family.name ?? 'Family'} now="families" page={page} onRefresh={page.reload}>
      {view ? (
        <>
          <FactsCard family={view.family} />
          <HelpCard family={view.family} page={page} />
          <ChannelCard family={view.family} page={page} />
          {/* A note pushes the page down, which could move another feature's switch under the finger. */}
          <Settling movedBy={[page.note, page.error]}>
            <FeaturesCard view={view} write={page.write} />
          </Settling>
          <DevicesCard devices={view.devices} />
          <LinesCard
            title="⚠️ Recent errors"
            lines={view.errors.map(errorLine)}
            none="No server errors in the last 14 days."
          />
          <NotesCard family={view.family} page={page} />
          <LinesCard title="📜 Staff log" lines={view.log.map(logLine)} none="No staff changes yet." />
        </>
      ) : (
        <NotLoaded quiet error={page.error} />
      )}
    </StaffScreen>
  );
}
