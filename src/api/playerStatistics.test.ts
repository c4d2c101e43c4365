/*
 * Runs the four player statistics loaders against live matches of a sandbox and checks what
 * reaches the Redux store. For the three sports, the expected place in the state is keyed by a
 * playing member of the same match that the action was made for. Matches are looked up inside
 * functions, so each lookup sees the sandbox as it is when the function runs.
 */
import type { LiveMatch } from '../../sandbox/matches/match';
import { nonEmptyList, setUpSignedInUser, testActionCreators } from '../../test/actionCreators';
import * as playerStatistics from './playerStatistics';

const { sandbox } = setUpSignedInUser();

/**
 * The sandbox must have an ongoing match of the requested sport. Without one, this returns
 * undefined despite its type, and reading the id throws.
 */
const getLiveMatch = (sport: string): LiveMatch =>
  sandbox.world.matches.matches.find(
    (match) => match.sport === sport && match.record.match_status === 'ongoing',
  )!;

/** The place of a player of the match, whose id is that of the statistics. */
const placeOf = (statistics: string, { players }: LiveMatch) =>
  `leaguesReducer.${statistics}.${players.find((player) => player.is_playing)!.player_id}`;

testActionCreators<typeof playerStatistics>(sandbox, {
  matchPlayerStats: [
    () => {
      const { id, record } = getLiveMatch('cricket');
      // Only 'ODI' needs another name. Other types are passed on as they are, and matchPlayerStats
      // turns them into lower case.
      const type = record.match_type === 'ODI' ? 'one-day' : String(record.match_type);
      return playerStatistics.matchPlayerStats(type, id);
    },
    () => ({
      state: { [placeOf('matchPlayerBreakDown', getLiveMatch('cricket'))]: expect.anything() },
    }),
    {},
  ],
  footballMatchPlayerStats: [
    () => playerStatistics.footballMatchPlayerStats(getLiveMatch('football').id),
    () => ({
      state: { [placeOf('footballMatchPlayerBreakDown', getLiveMatch('football'))]: nonEmptyList },
    }),
    {},
  ],
  kabaddiMatchPlayerStats: [
    () => playerStatistics.kabaddiMatchPlayerStats(getLiveMatch('kabaddi').id),
    () => {
      const place = placeOf('kabaddiMatchPlayerBreakDownRaw', getLiveMatch('kabaddi'));
      return { state: { [place]: expect.anything() } };
    },
    {},
  ],
  getPlayerStats: [
    () => playerStatistics.getPlayerStats(getLiveMatch('cricket').id),
    { state: { 'leaguesReducer.playerStats': nonEmptyList } },
    {},
  ],
});
