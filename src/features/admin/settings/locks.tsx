import type { AdminProps } from '../kit/AdminScreen';
import { OnOrOff, SettingsCard } from '../kit/SettingsCard';

export function ScreenLock({ s, save }: AdminProps) {
  return (
    <SettingsCard
      title="🔐 Screen lock"
      about="On the kitchen screens: after the photo screensaver, the night clock or sleep, a grown-up’s PIN opens the screen again. (Kid lock is separate.) With no internet, the screen’s Hobri PIN also opens it."
    >
      <OnOrOff
        value={s.screenLock}
        onChange={(on) => save({ screenLock: on }, on ? 'Screen lock is on.' : 'Screen lock is off.')}
      />
    </SettingsCard>
  );
}

export function KidLock({ s, save }: AdminProps) {
  return (
    <SettingsCard
      title="🔒 Kid lock"
      about="On the kitchen screens: deleting, changing things and outside links (maps, websites) need a grown-up’s PIN. Adding and ticking things stay open."
    >
      <OnOrOff
        value={s.kidLock}
        onChange={(on) => save({ kidLock: on }, on ? 'Kid lock is on.' : 'Kid lock is off.')}
      />
    </SettingsCard>
  );
}
