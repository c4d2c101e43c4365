/** What the work comes to, or nothing when it takes longer than that. It goes on all the same. */
export function withTimeout<Outcome>(
  work: Promise<Outcome>,
  milliseconds: number,
): Promise<Outcome | undefined> {
  return new Promise((resolve, reject) => {
    const timer = setTimeout(resolve, milliseconds);
    void work.then(resolve, reject).finally(() => clearTimeout(timer));
  });
}
