import type { ViewProps } from 'react-native';

/** The props of a view whose contents keyboards and screen readers cannot reach while it is `covered`. */
export type OutOfReach = (covered: boolean) => ViewProps & { inert?: boolean };
