// Compiles the app's Android modules, checks what they ask of Android, and runs the frame tests over their sockets.
import { createHash } from 'node:crypto';
import fs from 'node:fs';
import path from 'node:path';
import { output, root, run } from '../run.mjs';
import { missingCalls, readApi, wrongConstants } from './androidApi.mjs';

/** The compiler that React Native's build uses, and the newest list of Android's API. */
const TOOLS = ['kotlin-compiler@2.1.20', '@nativescript/types-android@9.1.1'];
const API_LIST = '@nativescript/types-android/lib/android/android-platform-37.d.ts';

const FOLDER = '.build/kotlin';
const PACKAGES = `${FOLDER}/node_modules`;
const JARS = `${PACKAGES}/kotlin-compiler/lib`;
const CLASSES = `${FOLDER}/classes`;
const PASSED = `${FOLDER}/passed`;
const STAND_INS = 'test/modules/android';
const ACTIVITY = 'scripts/android';

const filesIn = (folder, ending = '') =>
  fs
    .readdirSync(folder, { recursive: true, withFileTypes: true })
    .filter((entry) => entry.isFile() && entry.name.endsWith(ending))
    .map((entry) => path.join(entry.parentPath, entry.name))
    .sort();

/** Java wants every class in a file of its own. A stand-in's file holds all those of a package. */
function writeStandIns(folder) {
  for (const file of filesIn(STAND_INS, '.java')) {
    const [head, ...classes] = fs.readFileSync(file, 'utf8').split(/(?<=\n\n)(?=public |\/\*\*)/);
    const home = path.join(folder, /package (.*);/.exec(head)[1].replaceAll('.', '/'));
    fs.mkdirSync(home, { recursive: true });
    for (const source of classes) {
      const name = /^public .*?(?:class|interface) (\w+)/m.exec(source)[1];
      fs.writeFileSync(path.join(home, `${name}.java`), head + source);
    }
  }
}

function compile() {
  fs.rmSync(CLASSES, { recursive: true, force: true });
  writeStandIns(`${CLASSES}/java`);
  const java = filesIn(`${CLASSES}/java`, '.java');
  run(
    `javac -nowarn -cp '${JARS}/annotations-13.0.jar:${JARS}/kotlin-stdlib.jar' -d ${CLASSES} ${java.join(' ')}`,
  );
  const kotlin = ['modules', 'test/modules', ACTIVITY].flatMap((folder) => filesIn(folder, '.kt'));
  const compiler = `java -cp "${JARS}/*" org.jetbrains.kotlin.cli.jvm.K2JVMCompiler`;
  run(`${compiler} -Werror -no-reflect -jvm-target 1.8 -cp ${CLASSES} -d ${CLASSES} ${kotlin.join(' ')}`);
}

function checkApi() {
  const api = readApi(fs.readFileSync(`${PACKAGES}/${API_LIST}`, 'utf8'));
  const disassemble = (folder) => {
    const classes = filesIn(`${CLASSES}/${folder}`, '.class').map((file) => file.replaceAll('$', '\\$'));
    const text = output(`javap -c -p -constants ${classes.join(' ')}`);
    if (!text) throw new Error(`The classes of ${folder} can't be read.`);
    return text;
  };
  const faults = [...wrongConstants(disassemble('android'), api), ...missingCalls(disassemble('com'), api)];
  if (faults.length > 0) throw new Error(faults.join('\n'));
}

process.chdir(root);
if (!output('javac -version')) {
  console.log('Skipped: this needs a Java development kit.');
  process.exit();
}

/** Whatever takes part. When none of it has changed since it last passed, there is nothing to do. */
const parts = ['modules', ACTIVITY, 'scripts/modules', 'test/modules', 'src/setup/frame', 'dev-server/frame'];
const hash = createHash('sha256').update(TOOLS.join());
for (const file of parts.flatMap((part) => filesIn(part))) hash.update(file).update(fs.readFileSync(file));
const state = hash.digest('hex');
if (fs.existsSync(PASSED) && fs.readFileSync(PASSED, 'utf8') === state) {
  console.log('Unchanged since they last passed.');
  process.exit();
}

run(`npm install --prefix ${FOLDER} --no-save --ignore-scripts --no-audit --no-fund ${TOOLS.join(' ')}`);
compile();
checkApi();
run('vitest run test/modules src/setup/frame/discovery.test.ts src/setup/frame/setupStore.test.ts', {
  KOTLIN_CLASSES: [CLASSES, `${JARS}/kotlin-stdlib.jar`].join(path.delimiter),
});
fs.writeFileSync(PASSED, state);
