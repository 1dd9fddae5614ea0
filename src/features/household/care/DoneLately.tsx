import { StyleSheet, View } from 'react-native';
import { P } from '@/foundation/ui/text';
import { withEmoji } from '@/foundation/words';
import { LogCard } from '../kit/LogCard';
import { Small } from '../kit/text';
import type { HousePage } from './records';
import { outcome } from './words';

export function DoneLately({ log }: Pick<HousePage, 'log'>) {
  return (
    <LogCard lines={log} empty="Nothing done yet.">
      {(line, day) => (
        <>
          <View style={s.job}>
            <Small>{day}</Small>
            <P>{withEmoji(line)}</P>
          </View>
          <P bold style={s.outcome}>
            {outcome(line)}
          </P>
        </>
      )}
    </LogCard>
  );
}

const s = StyleSheet.create({ job: { flex: 1 }, outcome: { maxWidth: '50%', textAlign: 'right' } });
