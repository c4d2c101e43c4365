/** A phone shows no address, and was not started at one either. */
export const ownAddress: string | null = null;
export const startAddress: string | null = null;

export function showPath(_path: string): void {}
