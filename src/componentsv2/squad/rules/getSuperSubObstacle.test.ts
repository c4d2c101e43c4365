import { getSuperSubObstacle } from './getSuperSubObstacle';
import { noPicks, type SelectedPlayer } from './picks';
import { getSportRules } from './sportRules';

const many = (role: string): SelectedPlayer[] => [{ role }, { role }];

test.each([
  ['the only wicket keeper cannot become the supersub', 'Wicket-Keeper', 'AAA', 'role'],
  ['a batsman of the team with four picks cannot become the supersub', 'Batsman', 'AAA', 'team'],
  ['a batsman of the other team can become the supersub', 'Batsman', 'BBB', undefined],
  ['the only all-rounder can become the supersub', 'All-Rounder', 'BBB', undefined],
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
