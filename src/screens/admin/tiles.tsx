import { AdminScreen } from '@/features/admin/kit/AdminScreen';
import { Features } from '@/features/admin/settings/Features';

export default function AdminTiles() {
  return <AdminScreen title="Home tiles">{(admin) => <Features {...admin} />}</AdminScreen>;
}
