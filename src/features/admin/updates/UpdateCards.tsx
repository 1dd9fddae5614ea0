import { Btn } from '@/foundation/ui/Btn';
import { useAction } from '@/foundation/ui/hooks/useAction';
import { Row } from '@/foundation/ui/layout';
import { Section } from '@/foundation/ui/Section';
import { P } from '@/foundation/ui/text';
import { appVersion } from '@/native/appVersion';
import { checkLine, versionLine, type Release } from './versionLines';

export function UpdateCards({ latest }: { latest: () => Promise<Release | null> }) {
  const app = appVersion();
  const { note, busy, run } = useAction();
  return (
    <>
      <Section title="⬆️ This app">
        <P bold>{versionLine(app)}</P>
        <P muted>
          Everyday changes arrive by themselves. A browser loads the new version the next time you come back
          to it; a kitchen screen reloads by itself when nobody is using it.
        </P>
      </Section>
      <Section
        title="Full app updates (Android)"
        sub="Now and then the Android app needs a bigger update. An “Update ready” card shows at the bottom when one is waiting. Kitchen frames Hobri is in charge of install it by themselves at night."
      >
        <Row>
          <Btn
            label="Check now"
            busy={busy}
            onPress={() => run(latest, (release) => checkLine(app, release))}
          />
        </Row>
        {!!note && <P role="status">{note}</P>}
      </Section>
    </>
  );
}
