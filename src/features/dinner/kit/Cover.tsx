import { StyleSheet } from 'react-native';
import { FamilyPicture } from '@/foundation/ui/FamilyPicture';
import { Picture } from '@/foundation/ui/Picture';
import { isOurs } from './pictures';

/** A picture cropped to fill its parent. */
export function Cover({ address }: { address: string }) {
  const look = { contentFit: 'cover', style: StyleSheet.absoluteFill } as const;
  return isOurs(address) ? (
    <FamilyPicture uri={address} {...look} />
  ) : (
    <Picture source={{ uri: address }} {...look} />
  );
}
