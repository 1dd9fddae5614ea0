import { useEffect } from 'react';
import { router } from 'expo-router';
import { SOMETHING_WRONG } from '@/foundation/server/errors';
import { useParams } from '@/foundation/ui/hooks/useParams';
import { LoneBtn } from '@/foundation/ui/LoneBtn';
import { openUrl } from '@/foundation/ui/openUrl';
import { toast } from '@/foundation/ui/overlay/toast';
import { Section } from '@/foundation/ui/Section';
import { P } from '@/foundation/ui/text';
import type { CardProps } from '../kit/cardProps';
import { finishGoogle, startGoogle } from './calls';

const CONNECTED = 'Google connected. Now tick the calendars to show.';

async function signIn() {
  const { url } = await startGoogle();
  if (!(await openUrl(url, { inPlace: true }))) throw new Error(SOMETHING_WRONG);
}

interface Props extends CardProps {
  /** Unknown until the server has said. */
  ready: boolean | undefined;
  onError: (message: string) => void;
}

/** Sends a grown-up to Google's sign-in, and takes them back from it. */
export function GoogleCard({ ready, write, onError }: Props) {
  const { gstate, gcode, google } = useParams<'gstate' | 'gcode' | 'google'>();

  useEffect(() => {
    async function finish(state: string, code: string) {
      if (!(await write(() => finishGoogle(state, code)))) return;
      toast(CONNECTED);
      // The code is good only once: a reload must not send it again.
      router.setParams({ gstate: undefined, gcode: undefined });
    }

    if (gstate && gcode) void finish(gstate, gcode);
    else if (google === 'ok') toast(CONNECTED);
    else if (google) onError(google);
  }, [gstate, gcode, google, write, onError]);

  if (ready === undefined) return null;
  return (
    <Section title="🔵 Connect a Google calendar">
      {ready ? (
        <>
          <P muted>
            You sign in on Google’s own page and allow Hobri to see your calendars and change events.
          </P>
          <LoneBtn label="Sign in with Google" kind="primary" onPress={() => write(signIn)} />
        </>
      ) : (
        <P muted>
          Not set up yet on this Hobri server. Meanwhile you can add a Google calendar by its secret iCal
          address in ⚙ Calendars (show only).
        </P>
      )}
    </Section>
  );
}
