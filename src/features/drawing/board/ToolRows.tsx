import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { useNarrow } from '@/foundation/ui/hooks/useWidth';
import { PEN_COLORS, SIZES } from '../kit/paper';
import { Bar, Gap, SizeDot, Swatch, TB } from '../kit/tools';
import { isShape, nextShape, shapesLabel, type Tool, type ToolChoice } from './tools';

interface Props {
  choice: ToolChoice;
  onChange: (change: Partial<ToolChoice>) => void;
  notes: boolean;
  undoRedo: ReactNode;
  /** Follows the tools in the first row. */
  children: ReactNode;
}

export function ToolRows({
  choice: { tool, color, size, neat },
  onChange,
  notes,
  undoRedo,
  children,
}: Props) {
  // Behind the tools, Undo would lie beyond a phone's edge.
  const undoFirst = useNarrow();
  /** Pressed again, a tool gives way to the pen. */
  const toolButton = (label: string, own: Tool) => (
    <TB label={label} on={tool === own} onPress={() => onChange({ tool: tool === own ? 'pen' : own })} />
  );
  const rubbing = tool === 'eraser';

  return (
    <>
      <Bar>
        {undoFirst && undoRedo}
        {toolButton('✏️ Pen', 'pen')}
        {toolButton('🖍️ Marker', 'marker')}
        {toolButton('🧽 Rub out', 'eraser')}
        {toolButton('🎨 Fill', 'fill')}
        <TB
          rapid
          label={shapesLabel(tool)}
          on={isShape(tool)}
          onPress={() => onChange({ tool: nextShape(tool) })}
          style={s.shapes}
        />
        <TB label="✨ Neat" on={neat} onPress={() => onChange({ neat: !neat, tool: 'pen' })} />
        {notes && toolButton('📝 Sticky', 'note')}
        {!undoFirst && undoRedo}
        {children}
      </Bar>
      <Bar>
        {PEN_COLORS.map((each) => (
          <Swatch
            key={each}
            color={each}
            on={each === color && !rubbing}
            onPress={() => onChange({ color: each, tool: rubbing ? 'pen' : tool })}
          />
        ))}
        <Gap />
        {SIZES.map((each) => (
          <SizeDot key={each} size={each} on={each === size} onPress={() => onChange({ size: each })} />
        ))}
      </Bar>
    </>
  );
}

const s = StyleSheet.create({
  // It fits the longest of its labels, so that the next button doesn't come under a finger that taps on.
  shapes: { minWidth: 96 },
});
