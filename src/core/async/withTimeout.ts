/** Resolves with undefined if the promise takes too long. Does not cancel it. */
export function withTimeout<Result>(
  promise: Promise<Result>,
  milliseconds: number,
): Promise<Result | undefined> {
  return new Promise((resolve, reject) => {
    const timer = setTimeout(resolve, milliseconds);
    void promise.then(resolve, reject).finally(() => clearTimeout(timer));
  });
}
