import { Row } from '@/foundation/ui/layout';
import { Tap } from '@/foundation/ui/Tap';
import { c, themed } from '@/foundation/ui/theme';
import { COLORS } from './choices';

export function ColorPick({ value, onChange }: { value: string; onChange: (color: string) => unknown }) {
  return (
    <Row role="radiogroup" aria-label="Colour">
      {COLORS.map((color) => (
        <Tap
          key={color}
          role="radio"
          label={`Colour ${color}`}
          on={color === value}
          hitSlop={4}
          onPress={() => onChange(color)}
          style={[s.swatch, { backgroundColor: color }, color === value && s.chosen]}
        />
      ))}
    </Row>
  );
}

const s = themed(() => ({
  swatch: { width: 40, height: 40, borderRadius: 20, borderWidth: 4, borderColor: c.cream },
  chosen: { borderColor: c.ink },
}));
