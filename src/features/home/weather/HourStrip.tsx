import { useRef, useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { Arrows } from '@/foundation/ui/Arrows';
import { Row } from '@/foundation/ui/layout';
import { whenScrolled } from '@/foundation/ui/scroll';
import { H } from '@/foundation/ui/text';
import { c, legible, themed } from '@/foundation/ui/theme';
import { unbroken } from '@/foundation/words';
import { hourLabel, wxCode } from './codes';
import { rainAmount } from './dayWords';
import type { WeatherHour, WeatherUnits } from './records';

const STEP = 300;
const COLDEST_BAR = 8;
const WARMEST_BAR = 50;
const RAIN_TRACK = 36;
const LIKELY = 50;

export function HourStrip({ hours, units }: { hours: WeatherHour[]; units: WeatherUnits }) {
  const strip = useRef<ScrollView>(null);
  const [room, setRoom] = useState(0);
  const [length, setLength] = useState(0);
  const [slid, setSlid] = useState(0);
  const most = room > 0 ? length - room : Infinity;
  const temps = hours.map(({ temp }) => temp);
  const lowest = Math.min(...temps);
  const span = Math.max(1, Math.max(...temps) - lowest);
  const move = (by: number) => strip.current?.scrollTo({ x: Math.max(0, slid + by), animated: false });

  return (
    <>
      <Row>
        <H style={s.heading}>
          Hour by hour {most > 0 && <Text style={s.hint}>{unbroken('· swipe for more')}</Text>}
        </H>
        <Arrows
          spoken={['Earlier hours', 'Later hours']}
          atStart={slid <= 0}
          atEnd={slid >= most - 1}
          onStep={(by) => move(by * STEP)}
        />
      </Row>
      <ScrollView
        ref={strip}
        horizontal
        tabIndex={0}
        persistentScrollbar
        scrollEventThrottle={200}
        onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout.width)}
        onContentSizeChange={setLength}
        onScroll={whenScrolled(({ x }) => setSlid(x))}
        contentContainerStyle={s.strip}
      >
        {hours.map((hour) => (
          <HourColumn key={hour.at} hour={hour} warmth={(hour.temp - lowest) / span} units={units} />
        ))}
      </ScrollView>
    </>
  );
}

/** `warmth` runs from 0, the day's coldest hour, to 1. */
function HourColumn({ hour, warmth, units }: { hour: WeatherHour; warmth: number; units: WeatherUnits }) {
  const label = hourLabel(hour.at);
  const chance = hour.rainChance ?? 0;
  return (
    <View role="img" aria-label={`${label}: ${hour.temp} degrees, ${chance}% rain`} style={s.hour}>
      <Text style={s.small}>{label}</Text>
      <Text style={s.emoji}>{wxCode(hour.code, hour.night)[0]}</Text>
      <Text style={s.temp}>{hour.temp}°</Text>
      <View style={[s.slot, { height: WARMEST_BAR }]}>
        <View
          style={[s.warmth, { height: COLDEST_BAR + Math.round(warmth * (WARMEST_BAR - COLDEST_BAR)) }]}
        />
      </View>
      <View style={[s.slot, s.track]}>
        <View style={[s.rain, { height: Math.round((chance / 100) * RAIN_TRACK) }]} />
      </View>
      <Text style={[s.small, chance >= LIKELY && s.likely]}>{chance}%</Text>
      {!!hour.rain && <Text style={s.amount}>{rainAmount(hour.rain, units)}</Text>}
    </View>
  );
}

const s = themed(() => ({
  heading: { flex: 1, fontSize: 18 },
  hint: { fontSize: 14, fontWeight: '600', color: c.muted },
  strip: { gap: 4, paddingBottom: 10 },
  hour: { width: 58, alignItems: 'center', gap: 4 },
  small: { fontSize: 13, color: c.muted },
  emoji: { fontSize: 24 },
  temp: { fontSize: 17, fontWeight: '800', color: c.ink },
  slot: { width: 14, justifyContent: 'flex-end' },
  warmth: { borderRadius: 7, backgroundColor: c.mustard },
  track: { height: RAIN_TRACK, borderRadius: 7, overflow: 'hidden', backgroundColor: c.line },
  rain: { backgroundColor: c.sky },
  likely: { fontWeight: '800', color: legible(c.sky) },
  amount: { fontSize: 11, color: c.muted },
}));
