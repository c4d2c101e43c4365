/** The web view of browsers keeps no cookies, and only the server can remove those of requests. */
export const clearCookies = (): void => {};
