import { Btn } from '@/foundation/ui/Btn';
import { Card } from '@/foundation/ui/layout';
import { NotLoaded } from '@/foundation/ui/NotLoaded';
import { openUrl } from '@/foundation/ui/openUrl';
import { Screen } from '@/foundation/ui/Screen';
import { P } from '@/foundation/ui/text';
import { useTheme } from '@/foundation/ui/theme';
import { Column } from '@/setup/entry/Column';
import { Consent } from '@/setup/entry/consent/Consent';
import { useOffer } from '@/setup/entry/consent/useOffer';

export default function Connect() {
  useTheme();
  const { request, offer, message, backTo } = useOffer();

  return (
    <Screen title={offer ? `Connect ${offer.client}` : 'Connect an app'} back={false}>
      <Column>
        {offer && <Consent request={request} offer={offer} />}
        {!!message && (
          <Card>
            <P>{message}</P>
            {!!backTo && <Btn label="Back to the app" onPress={() => openUrl(backTo, { inPlace: true })} />}
          </Card>
        )}
        {!offer && <NotLoaded quiet error={message} />}
      </Column>
    </Screen>
  );
}
