const OPEN_FOLDERS = [
  '',
  'index',
  'welcome',
  'sign-in',
  'sign-up',
  'pair',
  'invite',
  'approve',
  'connect',
  'help',
  'ha-auth',
];
const OPEN_PAGES = ['photos/connections', 'family/frame-setup', 'family/frame-manual'];

/** Whether the route with these segments may be seen while signed out. */
export function isOpenRoute([first = '', second]: readonly string[]): boolean {
  return OPEN_FOLDERS.includes(first) || OPEN_PAGES.includes(`${first}/${second}`);
}
