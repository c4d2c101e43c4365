/**
 * Calls an external service and ignores its errors, so that a missing or failing service never
 * affects the app.
 */
export function ignoreErrors(report: () => unknown): void {
  const attempt = async () => {
    await report();
  };
  attempt().catch(() => {});
}
