import { useState, type CSSProperties } from 'react';
import { useFileHeaders } from '@/foundation/ui/hooks/useFileHeaders';
import { useGuardedFile } from '@/native/guardedFile';
import { isOurs } from './pictures';

/** The browser's own image element, since only that can keep our address from the picture's site. */
export function Cover({ address }: { address: string }) {
  return isOurs(address) ? <Guarded uri={address} /> : <Shown uri={address} />;
}

function Guarded({ uri }: { uri: string }) {
  const { headers, retry } = useFileHeaders();
  const file = useGuardedFile(uri, headers, retry);
  return file && <Shown uri={file.uri} />;
}

function Shown({ uri }: { uri: string }) {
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
