/** Reports to an outside service. One that is missing, not set up or down never disturbs the app. */
export function ignoreErrors(report: () => unknown): void {
  const attempt = async () => {
    await report();
  };
  attempt().catch(() => {});
}
