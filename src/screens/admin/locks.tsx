import { AdminScreen } from '@/features/admin/kit/AdminScreen';
import { KidLock, ScreenLock } from '@/features/admin/settings/locks';

export default function AdminLocks() {
  return (
    <AdminScreen title="Screen lock and kid lock">
      {(admin) => (
        <>
          <ScreenLock {...admin} />
          <KidLock {...admin} />
        </>
      )}
    </AdminScreen>
  );
}
