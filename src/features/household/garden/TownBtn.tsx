import { router } from 'expo-router';
import { Btn } from '@/foundation/ui/Btn';
import { Row } from '@/foundation/ui/layout';
import type { GardenSettings } from './records';

/** Opens the family's settings, where the town is set. */
export function TownBtn({ settings }: { settings: GardenSettings }) {
  return (
    <Row>
      <Btn
        label={settings.latitude == null ? '🏠 Set the town' : '🏠 Change the town'}
        onPress={() => router.push('/admin/family')}
      />
    </Row>
  );
}
