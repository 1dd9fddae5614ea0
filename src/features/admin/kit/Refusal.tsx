import { Screen } from '@/foundation/ui/Screen';
import { P } from '@/foundation/ui/text';

/** What a screen shows to somebody whom it isn't for. */
export function Refusal({ title, text = 'Only grown-ups can see this.' }: { title: string; text?: string }) {
  return (
    <Screen title={title}>
      <P>{text}</P>
    </Screen>
  );
}
