import { useState } from 'react';
import { useParams } from '@/foundation/ui/hooks/useParams';
import { cleanCode } from './codes';

/** The route's `code`, cleaned. When a later link brings another one, `onNew` may set the caller's state. */
export function useLinkedCode(length: number, onNew: (code: string) => void): string {
  const code = cleanCode(useParams<'code'>().code, length);
  const [seen, setSeen] = useState('');
  if (code !== seen) {
    setSeen(code);
    if (code) onNew(code);
  }
  return code;
}
