import { useMemo, useState } from 'react';
import { useLists } from '@/features/household/lists/calls';
import { ListsBody } from '@/features/household/lists/ListsBody';
import { ListSheet } from '@/features/household/lists/ListSheet';
import type { ListDraft } from '@/features/household/lists/records';
import { ReminderWatch } from '@/features/household/lists/ReminderWatch';
import { listWrites } from '@/features/household/lists/writes';
import { t } from '@/foundation/language/t';
import { useSheet } from '@/foundation/ui/hooks/useSheet';
import { useStable } from '@/foundation/ui/hooks/useStable';
import { PageNotLoaded } from '@/foundation/ui/NotLoaded';
import { Outcome } from '@/foundation/ui/Outcome';
import { Screen } from '@/foundation/ui/Screen';
import { useTheme } from '@/foundation/ui/theme';
import { useAfterStarters } from '@/kits/starter/calls';

export default function Lists() {
  useTheme();
  const { data, error, reload, fresh, write, edit } = useAfterStarters(useLists());
  const [selectedId, select] = useState<string>();
  const sheet = useSheet<ListDraft>();
  const draft = sheet.subject;
  const items = useStable(() => data?.items ?? []);
  const writes = useMemo(
    () => listWrites({ items, write, edit, reload, select }),
    [items, write, edit, reload],
  );
  const editList = useStable(sheet.open);
  const list = data?.lists.find(({ id }) => id === selectedId) ?? data?.lists[0];
  // Remember the default list, or a refresh in another order would switch lists under the reader.
  if (list && list.id !== selectedId) select(list.id);

  return (
    <Screen
      title={t('Lists')}
      wide
      scroll={data ? 'own' : false}
      top={data && <Outcome pinned wide error={error} />}
    >
      {data ? (
        <ListsBody
          page={data}
          list={list}
          writes={writes}
          error={error}
          reload={reload}
          onSelect={select}
          onEdit={editList}
        />
      ) : (
        <PageNotLoaded error={error} />
      )}
      {draft && (
        <ListSheet
          start={draft}
          error={sheet.ownError(error)}
          onClose={sheet.close}
          onSave={(typed) => sheet.save(() => writes.saveList(draft, typed))}
        />
      )}
      <ReminderWatch reload={fresh} onDone={(item) => writes.tick(item, true)} />
    </Screen>
  );
}
