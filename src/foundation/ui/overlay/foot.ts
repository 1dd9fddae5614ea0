import { useEffect, useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import { create } from 'zustand';

/** How far up from the bottom of the safe area the chips that stay for hours reach; 0 while they are away. */
export const useFoot = create(() => ({ familyChips: 0, offlineChip: 0 }));

type Chip = keyof ReturnType<typeof useFoot.getState>;

/** Gives the `onLayout` of a chip that floats `lift` above the bottom, so that others can keep clear of it. */
export function useStandAtFoot(chip: Chip, lift: number, showing = true): (event: LayoutChangeEvent) => void {
  const [height, setHeight] = useState(0);
  const reach = showing && height > 0 ? Math.round(lift + height) : 0;

  useEffect(() => {
    useFoot.setState({ [chip]: reach });
    return () => useFoot.setState({ [chip]: 0 });
  }, [chip, reach]);

  return ({ nativeEvent }) => setHeight(nativeEvent.layout.height);
}

export const TURN_CHIP_REACH = 64;
const CLEARANCE = 16;

/** The space at the end of a scrolling page, so that its last control can come out from under every chip. */
export const useEndSpace = (): number =>
  useFoot(({ familyChips, offlineChip }) => Math.max(TURN_CHIP_REACH, familyChips, offlineChip) + CLEARANCE);
