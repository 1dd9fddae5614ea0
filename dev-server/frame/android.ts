import type { ShellResult } from '@/setup/frame/adb/client';

/** What a pretend frame holds. Tests set it up beforehand and look at it afterwards. */
export interface Android {
  files: Map<string, { bytes: Buffer; mode: number }>;
  /** The most bytes that a file may have. */
  room: number;
  /** The installed package's bytes. */
  app: Buffer | null;
  home: string | null;
  settings: Map<string, string>;
  granted: string[];
  hasAccount: boolean;
  /** The component that is device owner. */
  owner: string | null;
  oldPhotos: number;
  /** The link that the app was last started with. */
  startedWith: string | null;
  /** Answers that stand in for the usual ones, by how the command begins. */
  answers: Record<string, ShellResult>;
}

export const factoryFresh = (): Android => ({
  files: new Map(),
  room: Infinity,
  app: null,
  home: null,
  settings: new Map(),
  granted: [],
  hasAccount: false,
  owner: null,
  oldPhotos: 0,
  startedWith: null,
  answers: {},
});

const APP = 'com.pemrod.orvo';
const ZIP_MARK = 'PK\x03\x04';

const says = (line: string, code = 0): ShellResult => ({ out: line && `${line}\n`, code });
const isInstalled = (android: Android, component: string) => !!android.app && component.split('/')[0] === APP;

/** Each command by its form; the groups become its arguments. No real program ever runs. */
const COMMANDS: [RegExp, (android: Android, ...args: string[]) => ShellResult][] = [
  [/^echo "?(.*?)"?$/, (_, text) => says(text)],
  [
    /^rm -f ([^*\s]+)(\*?)$/,
    ({ files }, path, anyEnding) => {
      for (const name of files.keys())
        if (name === path || (anyEnding && name.startsWith(path))) files.delete(name);
      return says('');
    },
  ],
  [
    /^mv (\S+) (\S+)$/,
    ({ files }, from, to) => {
      const file = files.get(from);
      if (!file) return says(`mv: ${from}: No such file or directory`, 1);
      files.delete(from);
      files.set(to, file);
      return says('');
    },
  ],
  [
    /^pm install -r (\S+)$/,
    (android, path) => {
      const bytes = android.files.get(path)?.bytes;
      if (bytes?.toString('latin1', 0, 4) !== ZIP_MARK)
        return says('Failure [INSTALL_PARSE_FAILED_NOT_APK]', 1);
      android.app = bytes;
      return says('Success');
    },
  ],
  [
    /^pm grant (\S+) (\S+)$/,
    (android, app, permission) => {
      if (!isInstalled(android, app)) return says(`Error: no package ${app}`, 255);
      android.granted.push(permission);
      return says('');
    },
  ],
  [
    /^cmd package set-home-activity (\S+)$/,
    (android, activity) => {
      if (!isInstalled(android, activity)) return says(`Error: no activity ${activity}`, 1);
      android.home = activity;
      return says('Success');
    },
  ],
  [
    /^settings put global (\S+) '([^']*)'$/,
    (android, name, value) => {
      android.settings.set(name, value);
      return says('');
    },
  ],
  [
    /^find \/sdcard\/CloudAlbum\/cloud .* \| grep -vc /,
    ({ oldPhotos }) => says(`${oldPhotos}`, oldPhotos ? 0 : 1),
  ],
  [
    /^dumpsys device_policy$/,
    ({ owner }) => says(owner ? `  Device Owner:\n    admin=ComponentInfo{${owner}}` : '  No admins'),
  ],
  [
    /^dpm set-device-owner (\S+)$/,
    (android, admin) => {
      if (!isInstalled(android, admin)) return says(`Error: no admin ${admin}`, 255);
      if (android.owner) return says('IllegalStateException: a device owner is already set', 255);
      if (android.hasAccount) return says('IllegalStateException: there are already accounts here', 255);
      android.owner = admin;
      return says(`Success: ${admin} is device owner`);
    },
  ],
  [
    /^am start -n (\S+) -a android\.intent\.action\.VIEW -d '([^']*)'$/,
    (android, activity, link) => {
      if (!isInstalled(android, activity)) return says(`Error: no activity ${activity}`);
      android.startedWith = link;
      return says(`Starting: ${activity}`);
    },
  ],
];

/** The output of commands joined by " ; ", with "$?" standing for the last exit code. */
export function runLine(android: Android, line: string): string {
  let printed = '';
  let lastCode = 0;
  for (const command of line.split(' ; ')) {
    const { out, code } = run(android, command.replaceAll('$?', `${lastCode}`));
    printed += out;
    lastCode = code;
  }
  return printed;
}

function run(android: Android, command: string): ShellResult {
  for (const [beginning, answer] of Object.entries(android.answers)) {
    if (command.startsWith(beginning)) return answer;
  }
  for (const [form, program] of COMMANDS) {
    const match = form.exec(command);
    if (match) return program(android, ...match.slice(1));
  }
  return says(`sh: ${command.split(' ')[0]}: not found`, 127);
}
