import { router } from 'expo-router';
import { Btn } from '@/foundation/ui/Btn';

export function ManualStepsBtn({ kind }: { kind?: 'primary' }) {
  return <Btn label="Try the manual steps" kind={kind} onPress={() => router.push('/family/frame-manual')} />;
}
