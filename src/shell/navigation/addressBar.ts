/** Only browsers have an address line; on a phone links come through the platform. */
export const appOrigin: string | null = null;
export const initialUrl: string | null = null;

export function showPath(_path: string): void {}
