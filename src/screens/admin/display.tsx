import { AdminScreen } from '@/features/admin/kit/AdminScreen';
import { Display } from '@/features/admin/settings/Display';

export default function AdminDisplay() {
  return <AdminScreen title="Display">{(admin) => <Display {...admin} />}</AdminScreen>;
}
