import { Row } from '@/foundation/ui/layout';
import { Swatch } from '@/foundation/ui/marks';
import { c } from '@/foundation/ui/theme';
import { COLORS } from './choices';

export function ColorPick({ value, onChange }: { value: string; onChange: (color: string) => unknown }) {
  return (
    <Row role="radiogroup" aria-label="Colour" style={{ gap: 6 }}>
      {COLORS.map((color) => (
        <Swatch
          key={color}
          role="radio"
          label={`Colour ${color}`}
          color={color}
          size={40}
          ring={color === value ? c.ink : c.cream}
          on={color === value}
          onPress={() => onChange(color)}
        />
      ))}
    </Row>
  );
}
