import { useState, type CSSProperties } from 'react';
import { StyleSheet } from 'react-native';
import { FamilyPicture } from '@/foundation/ui/FamilyPicture';
import { isOurs } from './pictures';

export function Cover({ address }: { address: string }) {
  return isOurs(address) ? (
    <FamilyPicture uri={address} contentFit="cover" accessibilityLabel="" style={StyleSheet.absoluteFill} />
  ) : (
    <Outside uri={address} />
  );
}

/** The browser's own image element, since only that can keep our address from the picture's site. */
function Outside({ uri }: { uri: string }) {
  const [broken, setBroken] = useState('');
  if (broken === uri) return null;
  return (
    <img
      src={uri}
      alt=""
      referrerPolicy="no-referrer"
      draggable={false}
      onError={() => setBroken(uri)}
      style={FILL}
    />
  );
}

const FILL: CSSProperties = { position: 'absolute', width: '100%', height: '100%', objectFit: 'cover' };
