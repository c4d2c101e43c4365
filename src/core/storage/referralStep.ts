/**
 * Stored while the sign-up asks for a referral code. Android may close the app while the user asks a
 * friend for it, and the code cannot be entered later.
 */
export const referralStepKey = 'referralStep';
