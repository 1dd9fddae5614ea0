import { siteUrl } from '@/foundation/server/api';
import { Card, Row } from '@/foundation/ui/layout';
import { Rich } from '@/foundation/ui/Rich';
import { Screen } from '@/foundation/ui/Screen';
import { ShareBtn } from '@/foundation/ui/ShareBtn';
import { H, P } from '@/foundation/ui/text';
import { themed, useTheme } from '@/foundation/ui/theme';
import { NumberedStep } from '@/setup/entry/NumberedStep';
import {
  ANDROID_LINE,
  HOME_SCREEN_STEPS,
  iphoneSteps,
  iphoneText,
  shortHelpLink,
} from '@/setup/entry/phoneSteps';

const FIXES = [
  'Nothing pops up? Hold the phone a little farther away, so the whole square is on the screen.',
  'The word doesn’t match? Don’t approve. Scan the code on your own frame.',
  'The frame says “Still waiting”? That’s fine. Scan the code.',
];

/** The steps in large type, for somebody who was given a frame and has never seen the app. */
export default function IphoneSetup() {
  useTheme();
  const site = siteUrl();
  const link = shortHelpLink(site);
  return (
    <Screen title="Set up your frame with an iPhone">
      <Card style={s.card}>
        <P style={s.intro}>
          Your kitchen frame shows a square code and a word. You join it to your family with your phone. It
          takes a few minutes.
        </P>
        {iphoneSteps().map((step, i) => (
          <NumberedStep key={step} n={i + 1} text={step} type={s.step} />
        ))}
        <P muted style={s.small}>
          {ANDROID_LINE}
        </P>
      </Card>
      <Card style={s.card}>
        <H style={s.heading}>Then: put Hobri on your Home Screen</H>
        {HOME_SCREEN_STEPS.map((step, i) => (
          <Rich key={step} text={`${i + 1}. ${step}`} style={s.line} />
        ))}
      </Card>
      <Card style={s.card}>
        <H style={s.heading}>If it doesn’t work</H>
        {FIXES.map((fix) => (
          <P key={fix} style={s.line}>
            • {fix}
          </P>
        ))}
      </Card>
      <Card style={s.card}>
        <P style={s.small}>
          Short link to these steps:{' '}
          <P bold selectable style={s.small}>
            {link}
          </P>
        </P>
        <Row style={s.buttons}>
          <ShareBtn label="💬 Text the steps" text={iphoneText(site)} what="The steps" />
          <ShareBtn label="🔗 Share the link" text={`https://${link}`} what="The link" />
        </Row>
      </Card>
    </Screen>
  );
}

const s = themed(() => ({
  card: { gap: 14 },
  intro: { fontSize: 21, lineHeight: 30 },
  step: { fontSize: 24, lineHeight: 34 },
  heading: { fontSize: 24 },
  line: { fontSize: 20, lineHeight: 29 },
  small: { fontSize: 17, lineHeight: 24 },
  buttons: { alignItems: 'flex-start' },
}));
