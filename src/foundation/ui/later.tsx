import { useEffect, useState, type ComponentType, type ReactNode } from 'react';

/**
 * A view whose code is fetched when it is first drawn. Unlike `lazy` it shows as soon as the code is there:
 * React holds back what has suspended for 300 ms. A failed fetch is thrown, and the next use tries again.
 */
export function later<Props extends object>(
  load: () => Promise<ComponentType<Props>>,
  meanwhile?: ReactNode,
) {
  let loaded: ComponentType<Props> | undefined;

  return function Later(props: Props) {
    const [View, setView] = useState(() => loaded);

    useEffect(() => {
      if (View) return;
      load().then(
        (view) => setView(() => (loaded = view)),
        (failure: unknown) =>
          setView(() => {
            throw failure;
          }),
      );
    }, [View]);

    return View ? <View {...props} /> : meanwhile;
  };
}
