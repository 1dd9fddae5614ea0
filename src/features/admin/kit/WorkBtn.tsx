import type { ComponentProps } from 'react';
import { Btn } from '@/foundation/ui/Btn';
import { useAction } from '@/foundation/ui/hooks/useAction';

type Props = Omit<ComponentProps<typeof Btn>, 'busy'> & { onPress: () => Promise<unknown> };

/** Shows a spinner while its own work runs. The work reports its failure itself. */
export function WorkBtn({ onPress, ...look }: Props) {
  const { busy, run } = useAction();
  return <Btn {...look} busy={busy} onPress={() => run(onPress)} />;
}
