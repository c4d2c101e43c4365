/**
 * What the native half of the app offers to its script, read from the Kotlin and Java sources of the packages:
 * its modules, with the kinds of arguments that their methods take, and the names of its views.
 */
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { basename, join } from 'node:path';

/** The arguments of each method. Several may have the same name. */
export type Methods = Map<string, string[][]>;

const filesIn = (folder: string, name: RegExp): string[] =>
  existsSync(folder)
    ? readdirSync(folder, { recursive: true, encoding: 'utf8' })
        .filter((path) => name.test(path))
        .map((path) => join(folder, path))
    : [];

const foldersIn = (folder: string) => readdirSync(folder).map((name) => join(folder, name));

const packages = [...foldersIn('node_modules'), ...foldersIn('modules')].flatMap((path) =>
  basename(path).startsWith('@') ? foldersIn(path) : path,
);

/** Comments, and annotations that say nothing about names. */
const asides = /\/\*[^]*?\*\/|(?<=^|\s)\/\/.*$|@(?!React|Override)\w+(\([^)]*\))?/gm;
const constants = new Map<string, string>();
const sources = [
  'node_modules/react-native/ReactAndroid',
  ...packages.map((path) => `${path}/android`),
]
  .flatMap((path) => filesIn(`${path}/src`, /\.(kt|java)$/))
  .map((path) => {
    const text = readFileSync(path, 'utf8').replace(asides, '');
    const file = basename(path).replace(/\..*/, '');
    for (const [, name, value] of text.matchAll(/\b(\w+)(?:: String)? = "([^"]+)"/g)) {
      constants.set(`${file}.${name}`, value!);
    }
    return { file, text, isJava: path.endsWith('.java') };
  });

/** Some modules are described in the packages' scripts, and named only there. */
const described = new Map(
  ['node_modules/react-native/src/private', ...packages.map((path) => `${path}/src`)]
    .flatMap((folder) => filesIn(folder, /Native\w+\.(js|ts)$/))
    .map((path) => {
      const name = /TurboModuleRegistry\s*\.get\w*<\w+>\(\s*'(\w+)'/;
      return [
        basename(path).replace(/\..*/, 'Spec'),
        name.exec(readFileSync(path, 'utf8'))?.[1],
      ] as const;
    }),
);

/** A name as the sources write it: a text, a constant, or that of a description. */
function nameOf(written: string, file: string): string | undefined {
  if (written.startsWith('"')) return written.slice(1, -1);
  const [, description = ''] = /(Native\w+Spec)/.exec(written) ?? [];
  return (
    described.get(description) ??
    constants.get(written.includes('.') ? written : `${file}.${written}`)
  );
}

/** `key: String, done: Callback?` in Kotlin, `String key, Callback done` in Java, where objects may be null. */
function kindsOf(list: string, isJava = false): string[] {
  const parts = list
    .replace(/\bfinal\b|<.*?>+/g, '')
    .split(',')
    .map((part) => part.trim())
    .filter(Boolean);
  if (!isJava) return parts.map((part) => part.replace(/^.*?:\s*|\s*=.*$/g, ''));
  return parts.map((part) => part.replace(/\s+\w+$/, '').replace(/^[A-Z].*/, '$&?'));
}

const add = (methods: Methods, name: string, kinds: string[]) =>
  methods.set(name, [...(methods.get(name) ?? []), kinds]);

/** React Native's own kind of module, and view managers, which are named alike. */
export const modules = new Map<string, Methods>();
const nativeName =
  /(?:getName\(\)[^={;]*(?:=|\{\s*return)|@ReactModule\([^)]*?name =|(?:extends|:)(?=\s+Native\w+Spec\b))\s*([\w."]+)/g;
const nativeMethod =
  /(?:@ReactMethod(?:\(.*?\))?|@Override|\boverride\b)[^(){}=;]*?(\w+)\s*\(([^)]*)\)/g;
for (const { file, text, isJava } of sources) {
  const names = Array.from(text.matchAll(nativeName), ([, name = '']) => nameOf(name, file));
  for (const name of new Set(names)) {
    if (!name) continue;
    const methods = modules.get(name) ?? new Map();
    modules.set(name, methods);
    for (const [, method = '', list = ''] of text.matchAll(nativeMethod)) {
      add(methods, method, kindsOf(list, isJava));
    }
  }
}

/** Expo's, which are written as `AsyncFunction("save") { key: String -> …`. Classes stand among the methods. */
export const expoModules = new Map<string, Methods>();
const expoMethod =
  /\b(\w*Function|Class|Constant|Property)\b(?:<.*?>)?\((?:name = )?(?:"(\w+)"|(\w+)::class).*?\)(?:.*\{([^{}]*?)->)?/g;
for (const { file, text } of sources) {
  const [, written] = /\bModuleDefinition \{[^]*?\bName\((?:name = )?([\w."]+)\)/.exec(text) ?? [];
  const name = written && nameOf(written, file);
  if (!name) continue;
  const methods: Methods = new Map();
  expoModules.set(name, methods);
  const owners = Array.from(
    text.matchAll(/\b(?:Class|View)\b.*?(\w+)::class/g),
    ([, type]) => type,
  );
  for (const [, what = '', named, typed = '', list = ''] of text.matchAll(expoMethod)) {
    // The methods of a class or view get its object first.
    const kinds = kindsOf(list).filter((kind) => !owners.includes(kind));
    if (what === 'AsyncFunction') kinds.push('Promise');
    add(methods, named ?? typed, kinds);
  }
}

/** Text within text is React Native's own, in C++. Expo's views go by their modules. */
export function hasView(kind: string): boolean {
  const name = new RegExp(`\\b${kind.replace(/^ViewManagerAdapter_([^_]+).*/, '$1')}\\b`);
  return kind === 'RCTVirtualText' || sources.some(({ text }) => name.test(text));
}
