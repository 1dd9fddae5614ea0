import { router } from 'expo-router';
import { askGrownup } from './askGrownup';

export function openAdminHere(isGrownup: boolean): void {
  const open = () => router.push('/admin');
  if (isGrownup) open();
  else askGrownup('Settings are for grown-ups.', open);
}
