import { Card, Row } from '@/foundation/ui/layout';
import { H, P } from '@/foundation/ui/text';
import { ManualStepsBtn } from './ManualStepsBtn';

const WHERE = {
  both: 'Open Hobri on an Android phone that is on the same Wi-Fi as the frame, then Admin → 📺 Screens & phones → 🔧 Set up a kitchen frame. Or set the frame up by hand.',
  handoff:
    'Open the Hobri app on an Android phone that is on the same Wi-Fi as the frame, then tap Set up a frame for someone. Or set the frame up by hand.',
};

export function NeedsAndroid({ who }: { who: keyof typeof WHERE }) {
  return (
    <Card>
      <H>This needs the Hobri app on an Android phone</H>
      <P>{WHERE[who]}</P>
      <Row>
        <ManualStepsBtn kind="primary" />
      </Row>
    </Card>
  );
}
