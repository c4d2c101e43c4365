/**
 * Reads from the Kotlin and Java code of the packages which native modules exist, which types of
 * arguments their methods take, and which views exist.
 */
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { basename, join } from 'node:path';

/** The types of arguments, by method name. Overloaded methods have several lists. */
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

/** Comments, and annotations that contain no names. */
const comments = /\/\*[^]*?\*\/|(?<=^|\s)\/\/.*$|@(?!React|Override)\w+(\([^)]*\))?/gm;
const constants = new Map<string, string>();
const sources = [
  'node_modules/react-native/ReactAndroid',
  ...packages.map((path) => `${path}/android`),
]
  .flatMap((path) => filesIn(`${path}/src`, /\.(kt|java)$/))
  .map((path) => {
    const text = readFileSync(path, 'utf8').replace(comments, '');
    const file = basename(path).replace(/\..*/, '');
    for (const [, name, value] of text.matchAll(/\b(\w+)(?:: String)? = ("[^"]+"|\w+\.\w+)/g)) {
      // Different packages may have files with the same name.
      for (const place of [file, path]) constants.set(`${place}.${name}`, value!);
    }
    return { path, file, text, isJava: path.endsWith('.java') };
  });

type Source = (typeof sources)[number];

/** Some modules have their name only in the TypeScript spec of their package. */
const specNames = new Map(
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

/** Resolves a name in the source code: a string, a constant or a spec. */
function nameOf(written: string, source: Source): string | undefined {
  if (written.startsWith('"')) return written.slice(1, -1);
  const [, description = ''] = /(Native\w+Spec)/.exec(written) ?? [];
  const own = written.replace(`${source.file}.`, '');
  const constant = constants.get(own.includes('.') ? own : `${source.path}.${own}`);
  return specNames.get(description) ?? (constant && nameOf(constant, source));
}

/** `key: String, done: Callback?` in Kotlin, or `String key, Callback done` in Java. */
function kindsOf(list: string, isJava = false): string[] {
  const parts = list
    .replace(/\bfinal\b|<.*?>+/g, '')
    .split(',')
    .map((part) => part.trim())
    .filter(Boolean);
  if (!isJava) return parts.map((part) => part.replace(/^.*?:\s*|\s*=.*$/g, ''));
  return parts.map((part) => part.replace(/\s+\w+$/, '').replace(/^[A-Z].*/, '$&?'));
}

const addMethod = (methods: Methods, name: string, kinds: string[]) =>
  methods.set(name, [...(methods.get(name) ?? []), kinds]);

/** These two are for nested text. React Native has no Kotlin or Java code for them. */
const views = new Set(['RCTRawText', 'RCTVirtualText']);

/** React Native's modules, and view managers, which declare their names in the same way. */
export const modules = new Map<string, Methods>();
const nativeName =
  /(?:getName\(\)[^={;]*(?:=|\{\s*return)|@ReactModule\([^)]*?name =|(?:extends|:)(?=\s+Native\w+Spec\b))\s*([\w."]+)/g;
const nativeMethod =
  /(?:@ReactMethod(?:\(.*?\))?|@Override|\boverride\b)[^(){}=;]*?(\w+)\s*\(([^)]*)\)/g;
for (const source of sources) {
  const { text, isJava } = source;
  const names = Array.from(text.matchAll(nativeName), ([, name = '']) => nameOf(name, source));
  for (const name of new Set(names)) {
    if (!name) continue;
    const methods = modules.get(name) ?? new Map();
    modules.set(name, methods);
    for (const [, method = '', list = ''] of text.matchAll(nativeMethod)) {
      addMethod(methods, method, kindsOf(list, isJava));
    }
  }
  if (!/createViewInstance|class \w+ViewManager/.test(text)) continue;
  // The names of SVG elements are declared in a single class.
  const parts = Array.from(text.matchAll(/\bsuper\(SVGClass\.(\w+)\)/g), ([, name]) => name);
  for (const name of [...names, ...parts]) if (name) views.add(name);
}

/**
 * Expo's modules, which declare methods like `AsyncFunction("save") { key: String -> …`. The
 * methods of classes are included.
 */
export const expoModules = new Map<string, Methods>();
const expoMethod =
  /\b(\w*Function|Class|Constant|Property)\b(?:<.*?>)?\((?:name = )?(?:"(\w+)"|(\w+)::class).*?\)(?:.*\{([^{}]*?)->)?/g;
for (const source of sources) {
  const { text } = source;
  const [, written] = /\bModuleDefinition \{[^]*?\bName\((?:name = )?([\w."]+)\)/.exec(text) ?? [];
  const name = written && nameOf(written, source);
  if (!name) continue;
  const methods: Methods = new Map();
  expoModules.set(name, methods);
  const owners = Array.from(
    text.matchAll(/\b(?:Class|View)\b.*?(\w+)::class/g),
    ([, type]) => type,
  );
  // The first view is also available under the module's name alone.
  for (const [, type] of text.matchAll(/\bView\((\w+)::class/g)) {
    views.add(`ViewManagerAdapter_${name}`).add(`ViewManagerAdapter_${name}_${type}`);
  }
  for (const [, what = '', named, typed = '', list = ''] of text.matchAll(expoMethod)) {
    // Methods of a class or view receive the object as an additional argument.
    const kinds = kindsOf(list).filter((kind) => !owners.includes(kind));
    if (what === 'AsyncFunction') kinds.push('Promise');
    addMethod(methods, named ?? typed, kinds);
  }
}

export const hasView = (kind: string): boolean => views.has(kind);
