/** Behind the balance, and behind the system's bar above it. */
export const balanceColour = '#4C56C0';
