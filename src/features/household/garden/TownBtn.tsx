import { router } from 'expo-router';
import { Btn } from '@/foundation/ui/Btn';
import { Row } from '@/foundation/ui/layout';
import type { GardenSettings } from './records';

/** The town is one of the family's settings, not the garden's. */
export function TownBtn({ settings, onLeave }: { settings: GardenSettings; onLeave?: () => void }) {
  function leave() {
    onLeave?.();
    router.push('/admin/family');
  }

  return (
    <Row>
      <Btn label={settings.latitude === null ? '🏠 Set the town' : '🏠 Change the town'} onPress={leave} />
    </Row>
  );
}
