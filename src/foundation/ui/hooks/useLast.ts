import { useState } from 'react';

/** The value, or the one before while there is none: what was loaded stays up while the next is on its way. */
export function useLast<T>(value: T | undefined): T | undefined {
  const [last, setLast] = useState(value);
  if (value !== undefined && value !== last) setLast(value);
  return value ?? last;
}
