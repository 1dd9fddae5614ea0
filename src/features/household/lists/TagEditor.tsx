import { StyleSheet, View } from 'react-native';
import { t } from '@/foundation/language/t';
import { Btn } from '@/foundation/ui/Btn';
import { ChipRow } from '@/foundation/ui/ChipRow';
import { Input } from '@/foundation/ui/Field';
import { c } from '@/foundation/ui/theme';
import { Chip } from '../kit/list/Chip';
import { MAX_TAG_LENGTH, MAX_TAGS } from './records';
import { hasTag, tagFromTyping, withTag } from './tags';

interface Props {
  tags: string[];
  /** The tags used in the list, offered with one tap. */
  allTags: string[];
  /** The text of the box for a new one. */
  typed: string;
  onType: (text: string) => void;
  onChange: (tags: string[]) => void;
}

export function TagEditor({ tags, allTags, typed, onType, onChange }: Props) {
  function addTyped() {
    onChange(withTag(tags, tagFromTyping(typed)));
    onType('');
  }

  return (
    <>
      <ChipRow label={t('Tags')}>
        {tags.map((tag) => (
          <Chip
            key={tag}
            label={`#${tag} ✕`}
            color={c.plum}
            on
            onPress={() => onChange(tags.filter((other) => other !== tag))}
          />
        ))}
        {allTags
          .filter((tag) => !hasTag(tags, tag))
          .map((tag) => (
            <Chip key={tag} label={`+ #${tag}`} onPress={() => onChange(withTag(tags, tag))} />
          ))}
      </ChipRow>
      <View style={s.row}>
        <Input
          value={typed}
          onChangeText={onType}
          placeholder={t('New tag')}
          // One more than a tag keeps, for a leading "#".
          maxLength={MAX_TAG_LENGTH + 1}
          autoCapitalize="none"
          returnKeyType="done"
          onSubmitEditing={addTyped}
          style={s.box}
        />
        <Btn label={t('Add tag')} disabled={!typed.trim() || tags.length >= MAX_TAGS} onPress={addTyped} />
      </View>
    </>
  );
}

const s = StyleSheet.create({ row: { flexDirection: 'row', gap: 8 }, box: { flex: 1 } });
