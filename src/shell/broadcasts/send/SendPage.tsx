import { useEffect } from 'react';
import { View } from 'react-native';
import { toast } from '@/foundation/ui/overlay/toast';
import { useAnswered } from '@/foundation/ui/hooks/useAnswered';
import { Loading } from '@/foundation/ui/layout';
import { useScrollTo } from '@/foundation/ui/scroll';
import { Settling } from '@/foundation/ui/Settling';
import { Err } from '@/foundation/ui/text';
import type { BroadcastPreset, SendRequest } from '../records';
import { savePresets, sendBroadcast, useSendPage } from './calls';
import { sentWords } from './draft';
import { HooksCard } from './HooksCard';
import { MessageCard } from './MessageCard';
import { PresetsCard } from './PresetsCard';
import { SentCard } from './SentCard';

export function SendPage() {
  const page = useSendPage();
  const { data, error, write, edit } = page;
  const answered = useAnswered(page);

  const send = (request: SendRequest) =>
    write(async () => toast(sentWords(request, await sendBroadcast(request))));

  const save = (start: BroadcastPreset[], edited: BroadcastPreset[]) =>
    write(async () => {
      const presets = await savePresets(start, edited);
      edit((page) => ({ ...page, presets }));
      toast('✓ Quick messages saved');
    });

  if (!answered) return <Loading />;
  return (
    <>
      {!!error && <ErrorInSight error={error} />}
      <MessageCard people={data?.people ?? []} presets={data?.presets ?? []} onSend={send} />
      {/* Not before the lists have come: saving an empty editor would wipe the quick messages. */}
      {data && (
        <>
          <SentCard history={data.history} />
          <PresetsCard presets={data.presets} onSave={save} />
          <Settling movedBy={[error, data.history[0]?.id, data.hooks.length]}>
            <HooksCard hooks={data.hooks} write={write} />
          </Settling>
        </>
      )}
    </>
  );
}

/** The button that failed may lie far down the page. */
function ErrorInSight({ error }: { error: string }) {
  const { target, go } = useScrollTo();
  useEffect(go, [error, go]);
  return (
    <View ref={target}>
      <Err msg={error} />
    </View>
  );
}
