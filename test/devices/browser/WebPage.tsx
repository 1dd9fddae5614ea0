import { useEffect, useImperativeHandle, useState } from 'react';
import type { WebPageProps } from '@/native/WebPage.types';

/** A web view whose every page shows its own address and one link. */
export function WebPage({ url, onCanGoBack, ref }: WebPageProps) {
  const [depth, setDepth] = useState(0);
  useImperativeHandle(ref, () => ({ goBack: () => setDepth(depth - 1) }));
  useEffect(() => onCanGoBack(depth > 0), [depth, onCanGoBack]);
  return (
    <article style={{ flex: 1, padding: 24, background: '#fff', overflowWrap: 'anywhere' }}>
      <p>{url + '/more'.repeat(depth)}</p>
      <button onClick={() => setDepth(depth + 1)}>More</button>
    </article>
  );
}
