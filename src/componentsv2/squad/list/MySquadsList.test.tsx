/*
 * Tests the list of squads in two ways: inside the whole Leagues screen with a prepared store, and
 * as a single card rendered on its own. `openList` fills the store and stubs the actions; the
 * tests then look for texts, press buttons and read the current route or the recorded calls. The
 * card tests start from default props that each case overrides.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { currentRoute, openScreen } from '../../../../test/openScreen';
import type { Actions } from '../../../api';
import type { MatchStatus } from '../../../core/records/match';
import type { Player, Squad } from '../../../core/records/squad';
import { SquadCard, type SquadCardProps } from './SquadCard';

/**
 * Squad 1 has zero points and the others 612.5, so the same fixture covers both hidden and visible
 * points.
 */
const createSquad = (id: number): Squad => ({
  id,
  team_name: `Squad ${id}`,
  captain: 1,
  vice_captain: 2,
  total_points: id === 1 ? 0 : 612.5,
  squad: [1, 2].map((player) => ({ id: player, short_name: `P ${player}`, role: 'Raider' })),
});
const squads = [1, 2, 3].map(createSquad);

interface OpenOptions {
  squads?: Squad[];
  status?: MatchStatus;
  sportId?: number;
  limit?: number;
  players?: Player[];
  actions?: Partial<Actions>;
}

/**
 * Opens match 7 on its squads tab. Leaving out `squads` stores undefined, which is the loading
 * state, whereas an empty array means that the user has none.
 */
async function openList(options: OpenOptions = {}) {
  const { status = 'upcoming', sportId = 3, limit = 5, players, actions = {} } = options;
  const match = { sportId, match_status: status, matchStatus: status, match_type: 'ODI' };
  await openScreen('Leagues', {
    params: { matchId: 7, activeTab: 'mysquads' },
    store: {
      leaguesReducer: {
        // The latest response was for another match.
        matchId: 8,
        maxAllowedSquads: limit,
        matchData: { 7: match },
        squadsByMatchId: { 7: { squads: options.squads, players }, 8: { squads } },
      },
    },
    actions: { matchByMatchId: async () => true, leaguesByMatchId: async () => true, ...actions },
  });
}

/**
 * Returns an empty array if nothing matches, so it can also prove that a button is absent.
 */
const pressable = (name: string | RegExp) => screen.queryAllByRole('button', { name });

// Three squads with a limit of 5 leave 5 - 3 = 2 slots, numbered 4 and 5.
test('free slots continue the numbers of the squads up to the limit', async () => {
  await openList({ squads });
  expect(screen.getByText(' /5')).toBeTruthy();
  // The footer's "Pick New Squad" does not match this pattern, so just the slots are counted.
  expect(pressable(/Pick Squad$/)).toHaveLength(2);
  fireEvent.press(screen.getByRole('button', { name: /Squad 5/ }));
  // The id has to be the 7 of the route, not the store's current 8.
  expect(currentRoute()).toEqual({ name: 'PickSquad', params: { matchId: 7, sportId: 3 } });
});

test.each<[string, OpenOptions, string[]]>([
  ['at the limit', { squads, limit: 3 }, ['Squad 3']],
  ['after the start', { squads, status: 'ongoing' }, ['Squad 3']],
  [
    'without squads',
    { squads: [] },
    ["You haven't created any squads yet, \n go ahead and create one.", 'Add New Squad'],
  ],
  [
    'without squads after the start',
    { squads: [], status: 'completed' },
    ["You haven't created any squads."],
  ],
  ['while squads are loading', {}, ['Loading Squads']],
])('has no free slots %s', async (_, options, texts) => {
  await openList(options);
  for (const text of texts) expect(screen.getByText(text)).toBeTruthy();
  // The optional group covers the footer's button as well as the slots.
  expect(pressable(/Pick (New )?Squad/)).toHaveLength(0);
});

test.each([
  ['COPY', { isEdit: false, squadName: '', userTeamId: 2 }],
  ['EDIT', { isEdit: true, squadName: 'Squad 2', userTeamId: 2, type: 'upcoming' }],
])('%s opens the saved squad in the builder', async (action, params) => {
  await openList({ squads });
  // Index 1 is the button on the second card, hence the `userTeamId` of 2.
  fireEvent.press(pressable(action)[1]!);
  expect(currentRoute()).toMatchObject({ name: 'PickSquad', params });
});

// Kabaddi is the one sport here that loads two kinds of statistics before the start.
test.each<[number, MatchStatus, string[]]>([
  [1, 'upcoming', ['getPlayerStats']],
  [1, 'completed', ['matchPlayerStats one-day']],
  [2, 'ongoing', ['footballMatchPlayerStats']],
  [3, 'upcoming', ['kabaddiMatchPlayerStats', 'getPlayerStats']],
  [3, 'ongoing', ['kabaddiMatchPlayerStats']],
])('loads the right statistics for sport %i, match %s', async (sportId, status, expected) => {
  const loaded = new Set<string>();
  const recordCall = (name: string) => async (first: unknown) => {
    // The match id is left out of the recorded name, but another first argument is kept: a call
    // with "one-day" becomes "matchPlayerStats one-day". The set merges repeated calls.
    loaded.add(first === 7 ? name : `${name} ${String(first)}`);
  };
  await openList({
    squads,
    sportId,
    status,
    actions: {
      getPlayerStats: recordCall('getPlayerStats'),
      matchPlayerStats: recordCall('matchPlayerStats'),
      footballMatchPlayerStats: recordCall('footballMatchPlayerStats'),
      kabaddiMatchPlayerStats: recordCall('kabaddiMatchPlayerStats'),
    },
  });
  expect([...loaded].sort()).toEqual([...expected].sort());
});

test('reloads squads that are in the store already', async () => {
  // Resolving to true marks the reload as successful, so that the fallback to `playersByMatchId`
  // is not taken.
  const mySquadsByMatchId = jest.fn(async () => true);
  await openList({ squads, actions: { mySquadsByMatchId } });
  // The match's screen has requested them, too.
  expect(mySquadsByMatchId).toHaveBeenCalledTimes(2);
});

describe('a card', () => {
  const navigate = jest.fn();
  const cloneEditSquad = jest.fn();
  const show = (props: Partial<SquadCardProps>) =>
    render(
      <SquadCard
        squadList={squads[1]!}
        joinedSquads={squads}
        maxAllowedSquads={5}
        type="upcoming"
        matchId={7}
        sportId={1}
        matchStatus="upcoming"
        getWarning={() => undefined}
        navigation={{ navigate }}
        cloneEditSquad={cloneEditSquad}
        {...props}
      />,
    );

  test.each<[Partial<SquadCardProps>, string[]]>([
    [{}, ['COPY', 'EDIT']],
    [{ type: 'details' }, ['Switch', 'EDIT']],
    [{ maxAllowedSquads: 3 }, ['EDIT']],
    [{ matchStatus: 'ongoing' }, []],
  ])('with %o has the buttons %j', (props, actions) => {
    show(props);
    // The first button is the card itself, which opens the preview. Dropping it leaves the
    // actions.
    const [, ...found] = screen.getAllByRole('button');
    expect(found).toHaveLength(actions.length);
    for (const action of actions) expect(screen.getByText(action)).toBeTruthy();
  });

  test('shows points only if the squad has some', () => {
    show({ matchStatus: 'ongoing' });
    expect(screen.getByText('612.5 pts')).toBeTruthy();
    // `screen` refers to the latest render, so the points of the first card are not found here.
    show({ matchStatus: 'ongoing', squadList: squads[0] });
    expect(screen.queryByText(/pts/)).toBeNull();
  });

  test('opens the choice of another squad for the league', () => {
    show({ type: 'details', leagueId: 50 });
    act(() => fireEvent.press(screen.getByText('Switch')));
    expect(navigate).toHaveBeenCalledWith('SwitchSquad', {
      squadList: squads[1],
      joinedSquads: squads,
      leagueId: 50,
      matchId: 7,
    });
  });
});
