/** For how long the spinner turns after a pull. What was asked for comes when it comes. */
export const refreshTime = (): Promise<void> => new Promise((resolve) => setTimeout(resolve, 300));
