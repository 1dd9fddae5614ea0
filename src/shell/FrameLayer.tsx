import { useTheme } from '@/foundation/ui/theme';

/** The app-wide overlays, mounted on every device for the whole run. `LAYERS` decides how they stack. */
export function FrameLayer() {
  useTheme();
  return <></>;
}
