/**
 * A debugger that runs the script itself has a network of its own; React Native puts its objects in
 * front of it and keeps the debugger's under these names. With them back, requests show up there.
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
