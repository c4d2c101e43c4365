/**
 * Action creators that no screen uses. They stay for as long as the servers support their requests.
 * `Actions` leaves them out, so that screens cannot call them.
 */
export * from './leagues';
export * from './people';
export * from './wallet';
