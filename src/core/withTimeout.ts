/** What the work comes to, or nothing when it takes longer than that. It goes on all the same. */
export function withTimeout<Result>(
  promise: Promise<Result>,
  milliseconds: number,
): Promise<Result | undefined> {
  return new Promise((resolve, reject) => {
    const timer = setTimeout(resolve, milliseconds);
    void promise.then(resolve, reject).finally(() => clearTimeout(timer));
  });
}
