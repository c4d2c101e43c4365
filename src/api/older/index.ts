/**
 * Creators that no screen calls: older ways to the same ends, and things that the app once had. They are
 * kept for as long as the servers know them. What a screen needs stands beside this folder.
 */
export * from './leagues';
export * from './people';
export * from './wallet';
