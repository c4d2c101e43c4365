/** Lists on phones claim their touches themselves. */
export const isInScrollable = (_target: unknown): boolean => false;
