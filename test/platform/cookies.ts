export const clearCookies = (): void => {};
