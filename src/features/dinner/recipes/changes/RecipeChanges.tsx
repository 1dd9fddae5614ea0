import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { fmtWhen } from '@/foundation/clock/familyTime';
import { NotLoaded } from '@/foundation/ui/NotLoaded';
import { Outcome } from '@/foundation/ui/Outcome';
import { P } from '@/foundation/ui/text';
import { dotted } from '@/foundation/words';
import { ListCard, Muted, PickRow, SectionTitle } from '../../kit/blocks';
import { DBtn } from '../../kit/buttons';
import { Sheet, SheetHead } from '../../kit/Sheet';
import { toast } from '../../kit/toast';
import type { RecipeChange } from '../records';
import { setPinRule, undoChange, useRecipeChanges } from './calls';

function whoAndWhen({ by, claude, at, undoneAt, undoneBy }: RecipeChange): string {
  const who = (by || 'Someone') + (claude ? ' (with Claude)' : '');
  return dotted(`— ${who}, ${fmtWhen(at)}`, !!undoneAt && (undoneBy ? `undone by ${undoneBy}` : 'undone'));
}

/** The log of recipe changes, and the switch for the recipe PIN. */
export function RecipeChanges({ close, onChanged }: { close: () => void; onChanged?: () => unknown }) {
  const { data, error, busy, write } = useRecipeChanges();
  const [undoing, setUndoing] = useState<string | null>(null);

  async function undo(id: string) {
    setUndoing(id);
    await write(async () => {
      await undoChange(id);
      toast('Undone');
      onChanged?.();
    });
    setUndoing(null);
  }

  return (
    <Sheet onClose={close} wideMax={720}>
      <SheetHead title="Recent changes" onClose={close} />
      <Muted>
        Changes to recipes in the last 30 days, newest first. Undo puts the recipe back as it was (undo the
        newest first).
      </Muted>
      <Outcome error={error} />
      {!data && <NotLoaded quiet error={error} />}
      {data?.changes.length === 0 && <P>No recipe changes in the last 30 days.</P>}
      {data?.changes.map((change) => (
        <ListCard key={change.id}>
          <View style={s.words}>
            <P muted={!!change.undoneAt} style={!!change.undoneAt && s.undone}>
              {change.summary}
            </P>
            <Muted small>{whoAndWhen(change)}</Muted>
          </View>
          {!change.undoneAt && (
            <DBtn
              grown
              size="small"
              label="Undo"
              spoken={`Undo: ${change.summary}`}
              busy={undoing === change.id}
              disabled={!!undoing}
              onPress={() => undo(change.id)}
            />
          )}
        </ListCard>
      ))}
      {data && (
        <>
          <SectionTitle>Grown-up PIN</SectionTitle>
          <PickRow
            grown
            on={data.pinOn}
            title="Ask for a grown-up PIN before recipe changes"
            sub={[
              `Edit, delete, versions and updates from a link, on every phone and screen. After the PIN, ${data.minutes} minutes without asking again.`,
            ]}
            disabled={busy}
            onPress={() => write(() => setPinRule(!data.pinOn))}
          />
        </>
      )}
    </Sheet>
  );
}

const s = StyleSheet.create({
  words: { flex: 1, paddingLeft: 4 },
  undone: { textDecorationLine: 'line-through' },
});
