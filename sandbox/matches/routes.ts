/*
 * Combines the route groups for matches into a single group, so that the caller registers them all
 * with one call.
 */
import type { RouteGroup } from '../sandbox';
import { controlRoutes } from './controlRoutes';
import { joiningRoutes } from './joiningRoutes';
import { leaderboardRoutes } from './leaderboardRoutes';
import { leagueRoutes } from './leagueRoutes';
import { scoreRoutes } from './scoreRoutes';
import { squadRoutes } from './squadRoutes';

const routeGroups: readonly RouteGroup[] = [
  scoreRoutes,
  squadRoutes,
  leagueRoutes,
  joiningRoutes,
  leaderboardRoutes,
  controlRoutes,
];

/** The match API, and hosted files about matches. */
export const matchRoutes: RouteGroup = (app, sandbox) => {
  // Each group gets the same app and sandbox, in the order of the list.
  for (const registerRoutes of routeGroups) registerRoutes(app, sandbox);
};
