import { StyleSheet } from 'react-native';
import { Row } from '@/foundation/ui/layout';
import { DBtn } from '../kit/buttons';
import { shareOut } from '../kit/shareOut';
import { SureBtn } from '../kit/SureBtn';
import { orToast, toast } from '../kit/toast';
import { clearLines, moveToPantry, restoreLines } from './calls';
import type { ShoppingList } from './records';
import { listText } from './words';

const ARMED_MS = 4000;

/** What can be done with the whole list. */
export function ListButtons({ list, reload }: { list: ShoppingList; reload: () => Promise<void> }) {
  async function clear(all: boolean) {
    const { ids } = await clearLines(all);
    toast(all ? `Cleared ${ids.length} items` : `Removed ${ids.length} checked`, () => restoreLines(ids));
    await reload();
  }

  async function putAway() {
    await moveToPantry();
    toast('Moved to the pantry');
    await reload();
  }

  return (
    <Row style={s.buttons}>
      {list.done.length > 0 && (
        <>
          <DBtn grown label="Put checked items in the pantry" kind="green" onPress={() => orToast(putAway)} />
          <DBtn grown label="Remove checked" onPress={() => orToast(() => clear(false))} />
        </>
      )}
      <DBtn label="Share list" onPress={() => shareOut(listText(list))} />
      <SureBtn
        grown
        label="Clear everything"
        question="Tap again to clear"
        armedMs={ARMED_MS}
        onSure={() => orToast(() => clear(true))}
      />
    </Row>
  );
}

const s = StyleSheet.create({ buttons: { gap: 8, marginTop: 6 } });
