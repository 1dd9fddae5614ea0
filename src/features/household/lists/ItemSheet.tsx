import { useState } from 'react';
import { now } from '@/foundation/clock/clock';
import { t } from '@/foundation/language/t';
import { ChipRow } from '@/foundation/ui/ChipRow';
import { useUnsaved } from '@/foundation/ui/edit/useUnsaved';
import { Field } from '@/foundation/ui/Field';
import { useFields } from '@/foundation/ui/hooks/useFields';
import { SheetButtons } from '@/foundation/ui/SheetButtons';
import { Err } from '@/foundation/ui/text';
import { c } from '@/foundation/ui/theme';
import { dueText, remindText } from '../kit/due';
import { Chip } from '../kit/list/Chip';
import { ChipChoices } from '../kit/list/ChipChoices';
import { Sheet } from '../kit/list/Sheet';
import { changesOf } from './changes';
import { asPreset, duePresets, reminderPresets } from './presets';
import { MAX_ITEM_TEXT, type ItemChanges, type ListItem } from './records';
import { TagEditor } from './TagEditor';
import { tagFromTyping, withTag } from './tags';

interface Props {
  item: ListItem;
  allTags: string[];
  error: string;
  onClose: () => void;
  onSave: (changes: ItemChanges) => unknown;
}

export function ItemSheet({ item, allTags, error, onClose, onSave }: Props) {
  const [openedAt] = useState(now);
  const { draft, changed, change } = useFields(() => changesOf(item));
  const { text, important, due, remindAt, tags } = draft;
  const [newTag, typeTag] = useState('');
  useUnsaved(changed || !!newTag.trim());

  /** The last tag is often typed without a tap on "Add tag". */
  const save = () => onSave({ ...draft, tags: withTag(tags, tagFromTyping(newTag)) });

  return (
    <Sheet title={t('Change item')} onClose={onClose}>
      <Field
        label={t('What')}
        value={text}
        maxLength={MAX_ITEM_TEXT}
        onChangeText={(text) => change({ text })}
      />
      <ChipRow>
        <Chip
          label={t('❗ Important')}
          color={c.tomato}
          on={important}
          onPress={() => change({ important: !important })}
        />
      </ChipRow>
      <ChipRow label={t('Due')}>
        <ChipChoices
          options={duePresets()}
          value={due}
          otherLabel={dueText(due)}
          onChange={(due) => change({ due })}
        />
      </ChipRow>
      <ChipRow label={t('Reminder')}>
        <ChipChoices
          options={reminderPresets(openedAt)}
          value={asPreset(remindAt)}
          otherLabel={remindText(remindAt)}
          onChange={(remindAt) => change({ remindAt })}
        />
      </ChipRow>
      <TagEditor
        tags={tags}
        allTags={allTags}
        typed={newTag}
        onType={typeTag}
        onChange={(tags) => change({ tags })}
      />
      <Err msg={error} />
      <SheetButtons onCancel={onClose} onSave={save} />
    </Sheet>
  );
}
