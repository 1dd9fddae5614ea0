import { router } from 'expo-router';
import { siteUrl } from '@/foundation/server/api';
import { Btn } from '@/foundation/ui/Btn';
import { Row } from '@/foundation/ui/layout';
import { LoneBtn } from '@/foundation/ui/LoneBtn';
import { ShareBtn } from '@/foundation/ui/ShareBtn';
import { H, P } from '@/foundation/ui/text';
import { HELP_PATH, iphoneText, shortHelpLink } from '../entry/phoneSteps';
import { NextCard } from './NextCard';
import { HANDOFF_NOTE } from './who';

export function WhoseCard({ onMine, onTheirs }: { onMine: () => unknown; onTheirs: () => unknown }) {
  return (
    <NextCard>
      <H>Whose frame is this?</H>
      <P>The frame shows a QR code now.</P>
      <Row>
        <Btn label="My family’s (pair it now)" kind="primary" onPress={onMine} />
        <Btn label="Someone else’s family — they’ll scan the QR later" onPress={onTheirs} />
      </Row>
    </NextCard>
  );
}

export function AllSetCard() {
  return (
    <NextCard>
      <H>✓ All set</H>
      <P>The frame shows Hobri now.</P>
      <Row>
        <Btn label="Done" kind="primary" onPress={() => router.replace('/family')} />
      </Row>
    </NextCard>
  );
}

export function HandOffCard({ signedIn }: { signedIn: boolean }) {
  const site = siteUrl();
  const link = shortHelpLink(site);
  return (
    <NextCard>
      <H>✓ The frame is ready for them</H>
      <P>{HANDOFF_NOTE}</P>
      <P muted>
        The frame keeps waiting, for days if needed, and gets past Wi-Fi drops by itself. Their family is made
        on their own phone; yours isn’t involved.
      </P>
      <P>
        The steps for them:{' '}
        <P bold selectable>
          {link}
        </P>
      </P>
      <LoneBtn
        label="Show the steps to print / text them"
        kind="primary"
        onPress={() => router.push(HELP_PATH)}
      />
      <ShareBtn label="💬 Text them the steps" text={iphoneText(site)} what="The steps" />
      <ShareBtn label="🔗 Share the link" text={`https://${link}`} what="The link" />
      <LoneBtn label="Done" onPress={() => router.replace(signedIn ? '/family' : '/welcome')} />
    </NextCard>
  );
}
