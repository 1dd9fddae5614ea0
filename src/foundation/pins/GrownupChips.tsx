import type { Person } from '@/foundation/session/records';
import { Row } from '@/foundation/ui/layout';
import { personColor } from '@/foundation/ui/personColor';
import { Pill } from '@/foundation/ui/Pill';
import { themed } from '@/foundation/ui/theme';

/** The first step of a grown-up's PIN prompt: whose PIN it will be. */
export function GrownupChips({
  grownups,
  sign,
  onChoose,
}: {
  grownups: Person[];
  /** Goes before each name. */
  sign?: string;
  onChoose: (grownup: Person) => void;
}) {
  return (
    <Row>
      {grownups.map((grownup) => (
        <Pill
          key={grownup.id}
          label={sign ? `${sign} ${grownup.name}` : grownup.name}
          fontSize={20}
          onPress={() => onChoose(grownup)}
          style={[s.chip, { backgroundColor: personColor(grownup) }]}
          textStyle={s.name}
        />
      ))}
    </Row>
  );
}

const s = themed(() => ({
  chip: { flexGrow: 1, minWidth: 120, minHeight: 60, borderWidth: 0 },
  name: { color: '#fff' },
}));
