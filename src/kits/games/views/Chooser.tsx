import { Choice } from '@/foundation/ui/Choice';

interface Props<Value> {
  label?: string;
  options: readonly { label: string; value: Value }[];
  value: Value | undefined;
  onPick: (value: Value) => unknown;
}

export function Chooser<Value extends string | number>({ label, options, value, onPick }: Props<Value>) {
  const pairs = options.map((option) => [option.value, option.label] as const);
  return <Choice label={label} options={pairs} value={value} onChange={onPick} />;
}
