/** Only browsers have an address line; on a phone links come through the platform. */
export const ownAddress: string | null = null;
export const startAddress: string | null = null;

export function showPath(_path: string): void {}
