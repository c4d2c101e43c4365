/** The background of the balance and of the status bar. */
export const balanceColour = '#4C56C0';
