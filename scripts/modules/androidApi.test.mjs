import { expect, test } from 'vitest';
import { missingCalls, readApi, wrongConstants } from './androidApi.mjs';

const api = readApi(`
declare module android {
  export module os {
    export module Build {
      export class VERSION extends java.lang.Object {
        public static SDK_INT: number;
      }
    }
  }
  export module app {
    export class Base extends java.lang.Object {
      public static LIMIT: 7;
      public open(names: java.util.Map<string,any>, mode: number): void;
      /** @since 28 */
      public open(mode: number): void;
    }
    /** @since 26 */
    export class Newer extends android.app.Base {
    }
  }
}`);

const method = (name, ...references) =>
  [
    `  public void ${name}();`,
    '    Code:',
    ...references.map((to) => `  0: invokevirtual #1  // ${to}`),
  ].join('\n');

const disassembly = (...methods) =>
  `Compiled from "Mine.kt"\npublic final class our.Mine extends android.app.Base {\n${methods.join('\n\n')}\n}\n`;

test('calls that Android lacks are named, and newer ones unless their method asks for the version', () => {
  const classes = disassembly(
    method('fine', 'Method open:(Ljava/util/Map;I)V', 'Method own:()V', 'Method kotlin/A.b:()V'),
    method('guarded', 'Field android/os/Build$VERSION.SDK_INT:I', 'Method android/app/Base.open:(I)V'),
    method('newer', 'Method android/app/Base.open:(I)V', 'Method android/app/Newer.open:(Ljava/util/Map;I)V'),
    method('unknown', 'Method android/app/Base.open:()V', 'Method android/app/Base."<init>":(J)V'),
  );
  const mine = (fault) => `our.Mine: ${fault}`;
  expect(missingCalls(classes, api)).toEqual([
    mine('android.app.Base.open/1 came with API 28, so ask for the version first'),
    mine('android.app.Newer.open/2 came with API 26, so ask for the version first'),
    mine('Android has no android.app.Base.open/0'),
    mine('Android has no android.app.Base.constructor/1'),
  ]);
});

test('a constant with another value than Android’s is named', () => {
  const standIn = (value) =>
    `Compiled from "Base.java"\npublic class android.app.Base {\n  public static final int LIMIT = ${value};\n}\n`;
  expect(wrongConstants(standIn(7), api)).toEqual([]);
  expect(wrongConstants(standIn(8), api)).toEqual(['android.app.Base.LIMIT is 7, not 8']);
});
