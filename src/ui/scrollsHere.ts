/** A phone's lists take the touches that they need by themselves. */
export const scrollsHere = (_target: unknown): boolean => false;
