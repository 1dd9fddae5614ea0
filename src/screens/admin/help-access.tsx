import { AdminScreen } from '@/features/admin/kit/AdminScreen';
import { Support } from '@/features/admin/settings/Support';

export default function AdminHelpAccess() {
  return <AdminScreen title="Request Admin Help">{(admin) => <Support {...admin} />}</AdminScreen>;
}
