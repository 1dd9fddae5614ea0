import { useEffect, useState } from 'react';
import { useNavigation } from 'expo-router';
import { CommonActions, StackActions, useRoute, type NavigationState } from 'expo-router/react-navigation';
import { create } from 'zustand';
import { useFocused } from '../hooks/useFocused';
import { useStable } from '../hooks/useStable';

interface DraftAside {
  writer: string;
  /** Brings its screen back to the top. */
  goOn: () => void;
}

export const useDraftsAside = create<DraftAside[]>(() => []);

const HOME = 'home';

/**
 * Lets the family use a screen on which somebody's draft waits: a home screen is laid over the draft's, which stays as
 * it is. `aside` tells whether it lies there.
 */
export function useAside(writer: string | undefined, drafted: boolean) {
  const navigation = useNavigation();
  const { key } = useRoute();
  const focused = useFocused();
  const [laid, setLaid] = useState(false);
  const [wasFocused, setWasFocused] = useState(focused);
  if (focused !== wasFocused) {
    setWasFocused(focused);
    if (focused) setLaid(false);
  }
  const aside = laid && drafted;

  const above = ({ routes }: NavigationState) =>
    routes.slice(routes.findIndex((route) => route.key === key) + 1);
  const layAside = useStable(() => {
    setLaid(true);
    navigation.dispatch((state: NavigationState) =>
      above(state).some((route) => route.name === HOME)
        ? CommonActions.navigate(HOME, undefined, { pop: true })
        : StackActions.push(HOME),
    );
  });
  // By its place, since somebody may have opened another screen of the same name above it.
  const goOn = useStable(() =>
    navigation.dispatch((state: NavigationState) => StackActions.pop(above(state).length)),
  );

  useEffect(() => {
    if (!aside || !writer) return;
    const draft = { writer, goOn };
    useDraftsAside.setState((drafts) => [...drafts, draft], true);
    return () => useDraftsAside.setState((drafts) => drafts.filter((other) => other !== draft), true);
  }, [aside, writer, goOn]);

  return { aside, layAside, goOn };
}
