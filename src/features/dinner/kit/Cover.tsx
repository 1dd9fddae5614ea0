import { StyleSheet } from 'react-native';
import { Picture } from '@/foundation/ui/Picture';
import { picSource } from './pictures';

/** A picture cropped to fill its parent. */
export function Cover({ address }: { address: string }) {
  return <Picture source={picSource(address)} contentFit="cover" style={StyleSheet.absoluteFill} />;
}
