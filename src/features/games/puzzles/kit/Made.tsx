import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Btn } from '@/foundation/ui/Btn';
import { Err } from '@/foundation/ui/text';

function orNothing<Thing>(make: () => Thing): Thing | null {
  try {
    return make();
  } catch {
    // A generator fails only by bad luck, so the player is just asked to try again.
    return null;
  }
}

/** Makes a puzzle once, with a generator that may give up. */
export function Made<Thing>({ by, children }: { by: () => Thing; children: (made: Thing) => ReactNode }) {
  const [made, setMade] = useState(() => orNothing(by));
  if (made) return children(made);
  return (
    <View style={s.failure}>
      <Err msg="That puzzle didn’t come out right." />
      <Btn label="Try again" kind="primary" onPress={() => setMade(orNothing(by))} />
    </View>
  );
}

const s = StyleSheet.create({ failure: { alignItems: 'center', gap: 12, paddingVertical: 40 } });
