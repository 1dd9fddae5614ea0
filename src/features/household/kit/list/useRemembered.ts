import { useState } from 'react';

/** A view choice, such as a sort order. It is not stored, so each visit starts afresh and the key is unused. */
export function useRemembered<Value>(_key: string, initial: Value) {
  return useState(initial);
}
