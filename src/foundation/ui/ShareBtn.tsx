import { useState } from 'react';
import { View } from 'react-native';
import { leaveApp } from '@/foundation/pins/openOutside';
import { shareText } from '@/native/share';
import { LoneBtn } from './LoneBtn';
import { P } from './text';

interface Props {
  label: string;
  text: string;
  /** What the text is, for the note that it was copied. */
  what?: string;
}

/** Hands a text to the share sheet, or to the clipboard in a browser that has none. */
export function ShareBtn({ label, text, what = 'The invite' }: Props) {
  const [copied, setCopied] = useState<string | null>(null);
  const share = async () => setCopied((await leaveApp(() => shareText(text))) === 'copied' ? text : null);
  return (
    <View style={{ maxWidth: '100%', gap: 6 }}>
      <LoneBtn label={label} onPress={share} />
      {copied === text && (
        <P muted role="status">
          {what} copied. Paste it into a text message.
        </P>
      )}
    </View>
  );
}
