import { AdminScreen } from '@/features/admin/kit/AdminScreen';
import { PrefsCard } from '@/features/admin/prefs/PrefsCard';
import { FamilyName } from '@/features/admin/settings/FamilyName';

export default function AdminFamily() {
  return (
    <AdminScreen title="Name, time zone and weather">
      {(admin) => (
        <>
          <FamilyName {...admin} />
          <PrefsCard onSaved={admin.done} />
        </>
      )}
    </AdminScreen>
  );
}
