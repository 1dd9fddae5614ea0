import { SignInReturn } from '@/features/smarthome/link/SignInReturn';
import { useSession } from '@/foundation/session/session';
import { useParams } from '@/foundation/ui/hooks/useParams';
import { useTheme } from '@/foundation/ui/theme';

export default function HaAuth() {
  useTheme();
  const { me, loading } = useSession();
  const params = useParams<'code' | 'state' | 'error'>();
  // Another return can come while the last one is still on the screen.
  const visit = JSON.stringify(params);
  return <SignInReturn key={visit} params={params} ready={!loading} householdId={me?.household.id} />;
}
