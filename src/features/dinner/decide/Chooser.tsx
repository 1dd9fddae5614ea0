import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { now } from '@/foundation/clock/clock';
import { toggled } from '@/foundation/toggled';
import { Grid, Muted, PickRow } from '../kit/blocks';
import { Chip, Chips, DBtn } from '../kit/buttons';
import { finds } from '../kit/finds';
import { SearchBox } from '../kit/inputs';
import { Sheet, SheetHead } from '../kit/Sheet';
import { Plain } from '../kit/text';
import { toast } from '../kit/toast';
import { spinNoun, type Candidate } from './candidates';
import type { DinnerHistoryEntry } from './records';
import { CAN_MAKE, kindShortcuts, leftOutBy, shortcutsFor, type Shortcut } from './shortcuts';
import type { Choices } from './useChoices';

const NOTHING_TO_MAKE = 'Nothing can be made with the pantry yet.';
const NOTHING_IN_PANTRY = 'Nothing can be made with the pantry yet — add what you have in Pantry.';

interface Props {
  open: boolean;
  onClose: () => void;
  choices: Choices;
  candidates: Candidate[];
  history: DinnerHistoryEntry[];
  pantryCount: number;
}

/** Where the family leaves things out of the spin. It stays mounted while closed, and so keeps its search. */
export function Chooser({
  open,
  onClose,
  choices: { mode, off, setOff },
  candidates,
  history,
  pantryCount,
}: Props) {
  const [search, setSearch] = useState('');
  if (!open) return null;

  const kinds = kindShortcuts(candidates);
  const listed = candidates.filter(({ name, about }) => finds(search, name, about));
  const inSpin = candidates.filter(({ id }) => !off.includes(id)).length;

  function take(shortcut: Shortcut) {
    const leftOut = leftOutBy(shortcut, candidates, off, now());
    setOff(leftOut);
    if (shortcut.label === CAN_MAKE && leftOut.length === candidates.length)
      toast(pantryCount > 0 ? NOTHING_TO_MAKE : NOTHING_IN_PANTRY);
  }

  const chip = (shortcut: Shortcut) => (
    <Chip key={shortcut.label} label={shortcut.label} onPress={() => take(shortcut)} />
  );
  const footer = (
    <>
      <Plain style={s.count}>
        {inSpin} of {candidates.length} {spinNoun(mode, candidates.length)} in the spin
      </Plain>
      <DBtn label="Done" kind="primary" onPress={onClose} />
    </>
  );
  return (
    <Sheet onClose={onClose} footer={footer}>
      <SheetHead title="What’s in the spin?" onClose={onClose} />
      <Chips>{shortcutsFor(mode, history).map(chip)}</Chips>
      {kinds.length > 0 && (
        <>
          <Muted small>Only these kinds:</Muted>
          <Chips>{kinds.map(chip)}</Chips>
        </>
      )}
      <SearchBox inputMode="search" placeholder="Search" value={search} onChangeText={setSearch} />
      {listed.length === 0 && <Muted>Nothing matches.</Muted>}
      <Grid>
        {listed.map(({ id, name, about, favorite }) => (
          <PickRow
            key={id}
            on={!off.includes(id)}
            title={name}
            sub={about}
            right={favorite ? '★' : ''}
            onPress={() => setOff(toggled(off, id))}
          />
        ))}
      </Grid>
    </Sheet>
  );
}

const s = StyleSheet.create({ count: { flex: 1 } });
