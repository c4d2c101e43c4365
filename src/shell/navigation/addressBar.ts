/** Only browsers have an address bar. On phones, links come from `src/platform/links`. */
export const appOrigin: string | null = null;
export const initialUrl: string | null = null;

export function showPath(_path: string): void {}
