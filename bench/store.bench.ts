import { createSandbox } from '../sandbox/server';
import { testUserNumber } from '../sandbox/users/people';
import * as t from '../src/core/actionTypes';
import type {
  JoinedLeaguesResponse,
  LeagueEntry,
  LeaguesResponse,
} from '../src/core/records/league';
import type { Player, Squad } from '../src/core/records/squad';
import type { Action } from '../src/core/store/actions';
import { leaguesReducer, type LeaguesState } from '../src/core/store/leaguesReducer';
import { measureRatio, measureTime, report } from './measureRatio';

const reduce = (actions: readonly Action[], state?: LeaguesState): LeaguesState =>
  actions.reduce<LeaguesState | undefined>(leaguesReducer, state)!;

/** Repeats the items until the list has this length, with new ids. */
const repeatItems = <Item extends object>(list: readonly Item[], length: number): Item[] =>
  Array.from({ length }, (_, index) => ({ ...list[index % list.length]!, id: index + 1 }));

async function load() {
  const sandbox = createSandbox({ startsAt: Date.parse('2026-03-14T09:00:00Z') });
  const { app, world } = sandbox;
  const asha = world.users.withNumber(testUserNumber)!;
  const headers = { 'x-access-token': world.sessions.open(asha.id).accesstoken };
  const { matches } = world.matches;
  const { id, joined } = matches.find((match) => match.joined.has(asha))!;
  const upcoming = matches.find(({ record }) => record.match_status === 'upcoming')!;
  const get = async <Body>(url: string): Promise<Body> =>
    (await app.inject({ url: `/match${url}`, headers })).json<Body>();
  const league = [...joined.get(asha)!.keys()][0]!.record.id;
  const responses = {
    matchId: id,
    leagueId: league,
    leagues: await get<LeaguesResponse>(`/leagues?match_id=${upcoming.id}`),
    joined: await get<JoinedLeaguesResponse>(`/leagues/myleagues?match_id=${id}`),
    squads: await get<Squad[]>(`/squad?match_id=${id}`),
    players: await get<Player[]>(`/squad/players?match_id=${id}`),
    standings: await get<LeagueEntry[]>(`/leagues/${league}/squads?limit=500`),
  };
  await sandbox.close();
  return responses;
}

/** Compares the time for storing large responses to parsing their JSON. */
export async function bench(): Promise<void> {
  const { matchId, leagueId, ...responses } = await load();
  const leagues = {
    ...responses.leagues,
    leagues: repeatItems(responses.leagues.leagues ?? [], 500),
  };
  const players = repeatItems(responses.players, 60);
  const rows = repeatItems(responses.standings, 5000);
  const pages = Array.from({ length: 100 }, (_, index) => rows.slice(index * 50, index * 50 + 50));

  const joined = reduce([
    { type: t.JOINED_LEAGUES_BY_MATCH_ID, matchId, leaguesData: responses.joined },
    { type: t.GET_MY_SQUADS_BY_MATCH_ID, matchId, squadsData: responses.squads },
  ]);
  const cases: [name: string, limit: number, actions: Action[], bodies: unknown[]][] = [
    ['500 leagues', 1, [{ type: t.LEAGUES_BY_MATCH_ID, matchId, leaguesData: leagues }], [leagues]],
    ['60 players', 1, [{ type: t.PLAYERS_BY_MATCH_ID, matchId, playerData: players }], [players]],
    [
      '5,000 rows of standings in pages of 50',
      // Each page is compared with all rows that are already loaded.
      3,
      pages.map((leagueData) => ({
        type: t.ADD_TO_SQUADS_BY_LEAGUE_ID,
        matchId,
        leagueId,
        leagueData,
      })),
      pages,
    ],
  ];
  for (const [name, limit, actions, bodies] of cases) {
    const texts = bodies.map((body) => JSON.stringify(body));
    const figure = await measureRatio(
      () => measureTime(() => reduce(actions, joined)),
      () => measureTime(() => texts.forEach((text) => JSON.parse(text) as unknown)),
      100,
    );
    report(name, figure, '× JSON.parse', limit);
  }

  const polled: [name: string, toAction: (records: never) => Action, records: unknown][] = [
    [
      '500 leagues',
      (leaguesData) => ({ type: t.LEAGUES_BY_MATCH_ID, matchId, leaguesData }),
      leagues,
    ],
    ['60 players', (playerData) => ({ type: t.PLAYERS_BY_MATCH_ID, matchId, playerData }), players],
    [
      '5,000 rows of standings',
      (leagueData) => ({ type: t.SQUADS_BY_LEAGUE_ID, matchId, leagueId, leagueData }),
      rows,
    ],
  ];
  for (const [name, toAction, records] of polled) {
    const text = JSON.stringify(records);
    const parse = () => JSON.parse(text) as never;
    const state = reduce([toAction(parse())], joined);
    const figure = await measureRatio(
      () => {
        const again = toAction(parse());
        return measureTime(() => reduce([again], state));
      },
      () => measureTime(parse),
      100,
    );
    // About 1, depending on the processor. Comparing the objects twice would take 2.
    report(`${name}, arriving again`, figure, '× JSON.parse', 1.5);
  }

  const full = reduce(
    cases.flatMap(([, , actions]) => actions),
    joined,
  );
  const empty = reduce([{ type: t.HIDE_MODAL }]);
  const ignored = Array.from({ length: 10_000 }, (): Action => ({ type: t.HIDE_MODAL }));
  if (reduce(ignored, full) !== full) throw new Error('An ignored action made a new record.');
  const figure = await measureRatio(
    () => measureTime(() => reduce(ignored, full)),
    () => measureTime(() => reduce(ignored, empty)),
    100,
  );
  report('an ignored action, with all of that held', figure, '× with nothing held', 1.2);
}
