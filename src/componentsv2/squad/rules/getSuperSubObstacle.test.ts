import { getSuperSubObstacle } from './getSuperSubObstacle';
import { noPicks, type SelectedPlayer } from './picks';
import { getSportRules } from './sportRules';

const many = (role: string): SelectedPlayer[] => [{ role }, { role }];

test.each([
  ['the only keeper, also of the smaller team', 'Wicket-Keeper', 'AAA', 'role'],
  ['a batsman of the smaller team', 'Batsman', 'AAA', 'team'],
  ['a batsman of the larger team', 'Batsman', 'BBB', undefined],
  ['the only all-rounder', 'All-Rounder', 'BBB', undefined],
])('%s', (_, role, team_short_name, expected) => {
  const squad = {
    picks: {
      ...noPicks,
      selectedBatsmen: many('Batsman'),
      selectedBowlers: many('Bowler'),
      selectedWicketKeepers: [{ role: 'Wicket-Keeper' }],
      selectedAllRounders: [{ role: 'All-Rounder' }],
    },
    teams: { 'AAA,': 4, 'BBB,': 8 },
  };
  const player = { role, team_short_name, team_logo: '' };
  expect(getSuperSubObstacle(player, squad, getSportRules(1, { isImpact: true }))).toBe(expected);
});
