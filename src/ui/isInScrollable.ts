/** A phone's lists take the touches that they need by themselves. */
export const isInScrollable = (_target: unknown): boolean => false;
