import { useState, type CSSProperties } from 'react';
import { useGuardedFile } from '@/native/guardedFile';
import { picSource } from './pictures';

/** The browser's own image element, since only that can keep our address from the picture's site. */
export function Cover({ address }: { address: string }) {
  const { uri, headers } = picSource(address);
  return headers ? <Guarded uri={uri} headers={headers} /> : <Shown uri={uri} />;
}

function Guarded({ uri, headers }: { uri: string; headers: Record<string, string> }) {
  const file = useGuardedFile(uri, headers);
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
