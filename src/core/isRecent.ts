/** In ms. After a day, a link or a message leads to a match that is over. */
const MAX_AGE = 24 * 60 * 60_000;

/** True if the user has opened a link, or tapped a message, within the last day. */
export const isRecent = (openedAt = 0): boolean => Date.now() - openedAt < MAX_AGE;
