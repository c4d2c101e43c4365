import { join } from '../../sandbox/matches/joining';
import type { LiveMatch } from '../../sandbox/matches/match';
import {
  callbackMock,
  navigation,
  nonEmptyList,
  setUpSignedInUser,
  testActionCreators,
  type Effect,
} from '../../test/actionCreators';
import { saveSquad, squadBody } from '../../test/squads';
import { store } from '../core/store';
import { joinedLeaguesByMatchId, mySquadsByMatchId, squadsByLeagueId } from './leagues';
import * as squads from './squads';

const { sandbox, me } = setUpSignedInUser();
let match: LiveMatch;
beforeAll(() => {
  const { matches } = sandbox.world.matches;
  match = matches.find((one) => one.isUpcoming && !one.isClosed && !one.joined.has(me()))!;
});
const getSquads = () => match.squads.of(me());
const getMegaLeague = () =>
  match.leagues.find(({ record }) => record.winning_amount_splitup.is_mega_league)!;
const getEntry = () => match.joined.get(me())!.get(getMegaLeague())![0]!;

const sameSquad = ['SQUAD CREATION FAILED', 'Already created same squad for this match'] as const;
const squadRefused: Effect = { status: 400, callbackCalls: [[400]], failure: [...sameSquad] };

testActionCreators<typeof squads>(sandbox, {
  createSquad: [
    () => squads.createSquad(squadBody(sandbox, match, 'one'), match.id, callbackMock),
    () => ({
      callbackCalls: [[200]],
      success: ['Squad Created Successfully', 'Go ahead and join a league.'],
      state: {
        [`leaguesReducer.squadsByMatchId.${match.id}`]: expect.anything(),
        [`leaguesReducer.leaguesByMatchId.${match.id}.pyramid`]: nonEmptyList,
      },
    }),
    squadRefused,
  ],
  editSquad: [
    () => {
      const body = { ...squadBody(sandbox, match, 'two'), user_team_id: getSquads()[0]!.id };
      return squads.editSquad(body, navigation, match.id, 'upcoming', callbackMock);
    },
    {
      callbackCalls: [[200]],
      success: ['SQUAD SUCCESSFULLY UPDATED', 'Go Ahead and join a league'],
      navigateCalls: [['Leagues', { tabPhase: 'mysquads' }]],
    },
    squadRefused,
  ],
  switchSquad: [
    () => {
      const [squad, nextSquad = saveSquad(sandbox, match, me())] = getSquads();
      if (!match.joined.has(me())) join(sandbox.world, me(), getMegaLeague(), [squad!]);
      return squads.switchSquad(getEntry().id, nextSquad.id, squad!.id, navigation);
    },
    {
      success: ['SQUAD SWITCHED SUCCESSFULLY', 'GO to MY JOINED SQUADS for more information'],
      navigateCalls: [['LeagueDetails']],
    },
    {
      status: 400,
      failure: ['Squad Switching Failed', 'Unable to switch squad. Please try again.'],
    },
  ],
});

test('a saved squad is found if the response got lost', async () => {
  callbackMock.mockClear();
  sandbox.interference.add({ path: '/match/squad', method: 'POST', lost: true });
  const body = squadBody(sandbox, match, 'lost');
  await store.dispatch(squads.createSquad(body, match.id, callbackMock));
  expect(callbackMock.mock.calls).toEqual([[200]]);
});

test('the list of squads is stale until a new squad is loaded', async () => {
  const { matches } = sandbox.world.matches;
  const nextSquad = matches.find(
    (one) => one.isUpcoming && !one.isClosed && !one.squads.of(me())[0],
  )!;
  const getStoredSquads = () => {
    const { squads: getSquads, areSquadsStale } =
      store.getState().leaguesReducer.squadsByMatchId[nextSquad.id]!;
    return [getSquads?.length, areSquadsStale];
  };
  const load = () => store.dispatch(mySquadsByMatchId(nextSquad.id));
  const save = (name: string) =>
    store.dispatch(
      squads.createSquad(squadBody(sandbox, nextSquad, name), nextSquad.id, callbackMock),
    );
  await load();
  expect(getStoredSquads()).toEqual([0, false]);
  await save('first');
  expect(getStoredSquads()).toEqual([undefined, true]);
  await load();
  await save('second');
  expect(getStoredSquads()).toEqual([1, true]);
});

test('a squad that is saved twice at the same time succeeds twice', async () => {
  callbackMock.mockClear();
  const body = squadBody(sandbox, match, 'twice');
  const save = () => store.dispatch(squads.createSquad(body, match.id, callbackMock));
  await Promise.all([save(), save()]);
  expect(callbackMock.mock.calls).toEqual([[200], [200]]);
});

test('switching a squad succeeds if only the response got lost', async () => {
  const entry = getEntry();
  const nextSquad = saveSquad(sandbox, match, me());
  await store.dispatch(joinedLeaguesByMatchId(match.id));
  await store.dispatch(squadsByLeagueId(match.id, getMegaLeague().record.id));
  sandbox.interference.add({ path: '/match/leagues/myleagues', method: 'PUT', lost: true });
  await store.dispatch(squads.switchSquad(entry.id, nextSquad.id, entry.squad.id, navigation));
  expect(entry.squad).toBe(nextSquad);
  expect(store.getState().commonReducer.errorMessage.title).toBe('SQUAD SWITCHED SUCCESSFULLY');
});
