import { AdminScreen } from '@/features/admin/kit/AdminScreen';
import { Night } from '@/features/admin/night/Night';
import { Sleep } from '@/features/admin/night/Sleep';

export default function AdminNight() {
  return (
    <AdminScreen title="Night and sleep times">
      {(admin) => (
        <>
          <Night {...admin} />
          <Sleep {...admin} />
        </>
      )}
    </AdminScreen>
  );
}
