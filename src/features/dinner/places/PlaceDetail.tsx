import { StyleSheet, View } from 'react-native';
import { openOutside } from '@/foundation/pins/openOutside';
import { Row } from '@/foundation/ui/layout';
import { dotted } from '@/foundation/words';
import { Muted } from '../kit/blocks';
import { DBtn } from '../kit/buttons';
import { useGrown } from '../kit/grown';
import { mapsUrl } from '../kit/links';
import { openLink } from '../kit/openLink';
import { Sheet, SheetHead } from '../kit/Sheet';
import { DeleteBtn } from '../kit/SureBtn';
import { Plain } from '../kit/text';
import { orToast, toast } from '../kit/toast';
import { callAddress, websiteOf } from './addresses';
import { deletePlace, restorePlace } from './calls';
import { hoursLine, hoursToday } from './openingHours';
import type { DinnerPlace } from './records';

interface Props {
  place: DinnerPlace;
  close: () => void;
  onEdit: () => void;
  onChanged: () => unknown;
}

export function PlaceDetail({ place, close, onEdit, onChanged }: Props) {
  const grown = useGrown();
  const { id, name, cuisine, price, tags, address, miles, phone, hours, notes, url } = place;
  const about = dotted(cuisine, price, tags.join(', '));
  const website = websiteOf(url);

  async function remove() {
    await deletePlace(id);
    close();
    toast('Deleted', () => restorePlace(id));
    await onChanged();
  }

  const footer = grown && (
    <>
      <DBtn grown label="Edit" onPress={onEdit} />
      <DeleteBtn onDelete={() => orToast(remove)} />
    </>
  );
  return (
    <Sheet onClose={close} wideMax={620} footer={footer}>
      <SheetHead title={name} onClose={close} />
      {!!about && <Muted>{about}</Muted>}
      {!!address && (
        <Plain>
          {address}
          {miles != null && <Muted> · {miles} mi from home</Muted>}
        </Plain>
      )}
      {!!phone && <Plain>Phone: {phone}</Plain>}
      {!!hours && (
        <View>
          <Plain bold>{hoursToday(hours) || 'Hours'}</Plain>
          <Muted small>{hoursLine(hours)}</Muted>
        </View>
      )}
      {!!notes && <Plain>{notes}</Plain>}
      <Row style={s.buttons}>
        <DBtn label="Directions" kind="green" onPress={() => openLink(mapsUrl(place), 'Directions')} />
        {website && <DBtn label="Website" onPress={() => openLink(website, 'Website')} />}
        {!!phone && <DBtn label="Call" onPress={() => openOutside(callAddress(phone))} />}
      </Row>
    </Sheet>
  );
}

const s = StyleSheet.create({ buttons: { gap: 8 } });
