/**
 * Makes requests visible in debuggers that run the script in their own engine. React Native
 * replaces the debugger's network objects, and keeps them under names that start with "original".
 */
export function restoreNetworkGlobals(globals: Record<string, unknown> = globalThis): void {
  const restore = (name: string) => {
    globals[name] = globals[`original${name}`] ?? globals[name];
  };
  restore('XMLHttpRequest');
  restore('FormData');

  const fetchSupport = globals.__FETCH_SUPPORT__;
  if (typeof fetchSupport === 'object' && fetchSupport !== null) {
    Object.assign(fetchSupport, { blob: false });
  } else {
    restore('Blob');
    restore('FileReader');
  }
}
