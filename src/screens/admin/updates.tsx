import { UpdateCards } from '@/features/admin/updates/UpdateCards';
import { Screen } from '@/foundation/ui/Screen';
import { useTheme } from '@/foundation/ui/theme';
import { latest } from '@/shell/updates/packages';

export default function AdminUpdates() {
  useTheme();
  return (
    <Screen title="App version and updates">
      <UpdateCards latest={latest} />
    </Screen>
  );
}
