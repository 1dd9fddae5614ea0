import { useState } from 'react';

/** A view choice, such as a sort order. It is stored nowhere: each visit starts afresh, and the key only names it. */
export function useRemembered<Value>(_key: string, initial: Value) {
  return useState(initial);
}
