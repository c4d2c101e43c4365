import type { Area } from '../server';

/** The match API, and the hosted files about matches. */
export const matchRoutes: Area = (_app, _sandbox) => {};
