import { useState, type ReactNode } from 'react';
import { Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { ButtonWords } from '@/foundation/ui/Btn';
import { ChipRow } from '@/foundation/ui/ChipRow';
import { TickBox as BaseTickBox } from '@/foundation/ui/marks';
import { Pill } from '@/foundation/ui/Pill';
import { c, scaledSize, themed } from '@/foundation/ui/theme';
import { useGrown } from './grown';
import { dinnerPalette, unlitColor } from './look';
import { Tap, type TapProps } from './Tap';
import { useAtOnce } from './useAtOnce';

export interface DBtnProps extends Pick<
  TapProps,
  'onPress' | 'onLayout' | 'grown' | 'rapid' | 'busy' | 'disabled'
> {
  label: string;
  /** What a screen reader says, where the label does not tell enough. */
  spoken?: string;
  kind?: 'plain' | 'primary' | 'green';
  size?: 'normal' | 'small' | 'big';
  /** Takes the free width of its row. */
  grow?: boolean;
  icon?: ReactNode;
}

export function DBtn(props: DBtnProps) {
  const { label, spoken, kind = 'plain', size = 'normal', grow, icon, ...press } = props;
  const [pressed, setPressed] = useState(false);
  const off = press.disabled;
  return (
    <Tap
      {...press}
      label={spoken}
      submits={kind === 'primary'}
      onPressIn={() => setPressed(true)}
      onPressOut={() => setPressed(false)}
      pressedOpacity={kind === 'green' ? 0.8 : 1}
      style={[
        s.button,
        s[kind],
        s[size],
        grow && s.grow,
        pressed && !off && s[`${kind}Pressed`],
        off && s.off,
      ]}
      draw={(working) => (
        <>
          {icon}
          <ButtonWords
            working={working}
            words={label}
            color={kind === 'plain' ? c.ink : '#fff'}
            style={[s.label, s[`${size}Label`]]}
          />
        </>
      )}
    />
  );
}

interface ChipProps {
  label: string;
  on?: boolean;
  onPress?: () => unknown;
  disabled?: boolean;
  role?: 'radio';
}

export function Chip(props: ChipProps) {
  return (
    <Pill
      {...props}
      minHeight={36}
      fontSize={14}
      style={[s.chip, props.disabled && s.off]}
      textStyle={s.chipLabel}
    />
  );
}

export function Chips({ children, style }: { children: ReactNode; style?: StyleProp<ViewStyle> }) {
  return (
    <View style={[s.chips, style]}>
      <ChipRow>{children}</ChipRow>
    </View>
  );
}

interface XBtnProps extends Pick<TapProps, 'onPress' | 'grown' | 'label'> {
  size?: number;
}

export function XBtn({ label = 'Close', size = 40, ...press }: XBtnProps) {
  return (
    <Tap label={label} {...press} hitSlop={4} style={[s.round, { width: size, height: size }]}>
      <Text style={size > 36 ? s.cross : s.smallCross}>×</Text>
    </Tap>
  );
}

interface SegProps<Value> {
  options: readonly (readonly [value: Value, label: string, icon?: ReactNode])[];
  value: Value;
  onChange: (value: Value) => unknown;
  color?: string;
  slim?: boolean;
}

/** One choice among several, two to a row. */
export function Seg<Value>({ options, value, onChange, color = c.tomato, slim }: SegProps<Value>) {
  // Ink is pale in the dark theme, where white could not be read on it.
  const [fill, litLabel] = slim ? [c.ink, c.cream] : [color, '#fff'];
  return (
    <View role="radiogroup" style={[s.seg, slim && options.length > 2 && s.segBlock]}>
      {options.map(([option, label, icon]) => {
        const on = option === value;
        return (
          <Tap
            key={label}
            role="radio"
            on={on}
            onPress={() => onChange(option)}
            style={[s.option, { minHeight: slim ? 40 : 46 }, on && { backgroundColor: fill }]}
          >
            {icon}
            <Text
              style={[s.optionLabel, { fontSize: scaledSize(slim ? 14 : 16) }, on && { color: litLabel }]}
            >
              {label}
            </Text>
          </Tap>
        );
      })}
    </View>
  );
}

interface StarProps {
  /** Whose star it is. */
  of: string;
  on: boolean;
  onPress: (on: boolean) => unknown;
}

/** Everybody sees which are the favorites. Grown-ups choose them. */
export function Star({ of, on, onPress }: StarProps) {
  const grown = useGrown();
  const [lit, press] = useAtOnce(on, onPress);
  return (
    <Tap
      label="Favorite"
      also={[of]}
      on={lit}
      grown={grown}
      disabled={!grown}
      onPress={press}
      hitSlop={6}
      style={s.starRoom}
    >
      <Text style={[s.star, lit && s.starLit]}>★</Text>
    </Tap>
  );
}

interface TickProps {
  on: boolean;
  onPress?: (on: boolean) => unknown;
  label: string;
}

export function Tick({ on, onPress, label }: TickProps) {
  const [ticked, press] = useAtOnce(on, onPress);
  return (
    <Tap role="checkbox" label={label} on={ticked} onPress={press} hitSlop={8}>
      <TickBox on={ticked} />
    </Tap>
  );
}

/** The look of a `Tick`, for a row that is the checkbox itself. */
export function TickBox({ on }: { on: boolean }) {
  return <BaseTickBox on={on} style={s.tick} />;
}

const s = themed(() => {
  const p = dinnerPalette();
  const outlined = { borderWidth: 1.5, borderColor: p.line, backgroundColor: p.card };
  const centred = { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' } as const;
  return {
    button: { ...centred, gap: 8, maxWidth: '100%', borderWidth: 1.5, borderRadius: 999 },
    plain: outlined,
    primary: { borderColor: p.tomato, backgroundColor: p.tomato },
    green: { borderColor: p.basil, backgroundColor: p.basil },
    plainPressed: { borderColor: p.ink },
    primaryPressed: { backgroundColor: p.tomatoD },
    greenPressed: {},
    small: { minHeight: 36, paddingHorizontal: 13, paddingVertical: 5 },
    normal: { minHeight: 44, paddingHorizontal: 18, paddingVertical: 8 },
    big: { minHeight: 44, width: '100%', paddingHorizontal: 18, paddingVertical: 13 },
    grow: { flexGrow: 1, flexShrink: 1 },
    off: { opacity: 0.5 },
    label: { flexShrink: 1, fontWeight: '700', textAlign: 'center' },
    smallLabel: { fontSize: 14 },
    normalLabel: { fontSize: 16 },
    bigLabel: { fontSize: 17.5 },

    chip: { borderWidth: 1.5, paddingHorizontal: 11 },
    chipLabel: { fontWeight: '600' },
    chips: { maxWidth: '100%' },

    round: { ...centred, ...outlined, borderRadius: 999 },
    cross: { fontSize: 19, color: p.ink },
    smallCross: { fontSize: 16, color: p.faint },

    seg: { ...outlined, flexDirection: 'row', flexWrap: 'wrap', padding: 4, borderRadius: 999 },
    segBlock: { borderRadius: 24 },
    option: { ...centred, width: '50%', gap: 8, paddingHorizontal: 8, borderRadius: 999 },
    optionLabel: { flexShrink: 1, fontWeight: '800', textAlign: 'center', color: p.ink },

    starRoom: { padding: 8 },
    star: { fontSize: 21.5, lineHeight: 24, color: unlitColor() },
    starLit: { color: p.mustard },

    tick: { borderColor: unlitColor(), backgroundColor: p.card },
  };
});
