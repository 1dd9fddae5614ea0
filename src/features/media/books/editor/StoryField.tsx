import type { ComponentProps } from 'react';
import { typedWithin } from '@/foundation/cutText';
import { Field, Full } from '@/foundation/ui/Field';

interface Props extends Pick<ComponentProps<typeof Field>, 'label' | 'placeholder' | 'multiline'> {
  value: string;
  longest: number;
  onChange: (text: string) => void;
}

/** A field that keeps to its length by itself, since `maxLength` may cut an emoji in two. */
export function StoryField({ value, longest, onChange, ...field }: Props) {
  return (
    <>
      <Field
        {...field}
        value={value}
        onChangeText={(typed) => onChange(typedWithin(typed, value, longest))}
      />
      {field.multiline && <Full text={value} most={longest} />}
    </>
  );
}
