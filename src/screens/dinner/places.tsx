import { PageHead } from '@/features/dinner/kit/blocks';
import { DBtn } from '@/features/dinner/kit/buttons';
import { DinnerShell } from '@/features/dinner/kit/DinnerShell';
import { useGrown } from '@/features/dinner/kit/grown';
import { orToast } from '@/features/dinner/kit/toast';
import { starPlace, usePlaces } from '@/features/dinner/places/calls';
import { FindNearby } from '@/features/dinner/places/FindNearby';
import { PlaceFlow } from '@/features/dinner/places/PlaceFlow';
import { PlaceList } from '@/features/dinner/places/PlaceList';
import type { PlaceView } from '@/features/dinner/places/records';
import { useParams } from '@/foundation/ui/hooks/useParams';
import { useSheet } from '@/foundation/ui/hooks/useSheet';
import { useTheme } from '@/foundation/ui/theme';

export default function Places() {
  useTheme();
  const { add } = useParams<'add'>();
  const grown = useGrown();
  const { data, error, reload } = usePlaces();
  const sheet = useSheet<PlaceView>(add !== undefined && grown ? { kind: 'form' } : undefined);
  const finder = useSheet<true>();

  return (
    <DinnerShell>
      <PageHead title="Places">
        <DBtn grown label="Find nearby" onPress={() => finder.open(true)} />
        <DBtn grown label="+ Add" kind="primary" onPress={() => sheet.open({ kind: 'form' })} />
      </PageHead>
      <PlaceList
        places={data?.places}
        error={error}
        onOpen={(place) => sheet.open({ kind: 'detail', place })}
        onStar={({ id }, on) => orToast(() => starPlace(id, on).then(reload))}
      />
      <PlaceFlow view={sheet.subject} setView={sheet.open} close={sheet.close} onChanged={reload} />
      {finder.subject && <FindNearby onClose={finder.close} onAdded={reload} />}
    </DinnerShell>
  );
}
