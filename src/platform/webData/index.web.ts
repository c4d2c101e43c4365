/** The web view of browsers stores nothing, and only the server can remove cookies of requests. */
export const clearWebData = (): void => {};
