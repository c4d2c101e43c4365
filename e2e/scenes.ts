import type { Page } from 'playwright-core';
import { player } from '../sandbox/users/people';
import type { World } from '../sandbox/world';
import type { MatchStatus } from '../src/core/records/match';
import type { RouteName } from '../src/shell/navigation/params';

/** A state in which a screen is looked at. */
export interface Scene {
  /** Whose phone it is: the prepared player's unless told otherwise. Nobody signs in for an empty one. */
  person?: string;
  /** What the route is opened with. The world can be changed for it first. */
  params?: (world: World) => object;
  /** What is still to be done on the screen, such as opening a sheet. */
  step?: (page: Page) => Promise<unknown>;
}

/** A screen in its plainest state: what a route without a line below is shown in. */
export const plainScene: Scene = { person: player };

/** The params by which screens of one match know it, whatever each calls them. */
const inMatch =
  (status: MatchStatus, more?: object) =>
  ({ matches }: World): object => {
    const { record } = matches.matches.find((match) => match.record.match_status === status)!;
    const { match_id: matchId, sport_id, sport_type: sporttype } = record;
    return { matchId, matchStatus: status, sport_id, sportId: sport_id, sporttype, ...more };
  };

/** The scenes of each route: one, or a list of them. */
export const scenes: { readonly [Name in RouteName]?: Scene | readonly Scene[] } = {
  EnterMobile: { person: '' },
  History: [{}, { person: '9000000002' }],
  Leagues: [{ params: inMatch('upcoming') }, { params: inMatch('ongoing') }],
  PickSquad: { params: inMatch('upcoming') },
  UpcomingMatches: ['cricket', 'football', 'kabaddi'].map((sport_type) => ({
    params: () => ({ sport_type }),
  })),
};
