import type { League } from '../../../../core/records/league';
import { getJoinRefusal } from './joinRefusals';

const sixSquadsPerUser = { winning_amount_splitup: { multipleEntries: 6 } };

test.each<[string, League, string | undefined]>([
  [
    'a league with enough places',
    { max_limit: 10, total_count: 7, ...sixSquadsPerUser },
    undefined,
  ],
  [
    'a league with two places left',
    { max_limit: 10, total_count: 8 },
    'You can join with only 2 more.',
  ],
  [
    'a league that accepts one more squad of the user',
    { total_joined_squads: 5, ...sixSquadsPerUser },
    'You can join with only 1 more.',
  ],
  [
    'a league that accepts no more squads of the user',
    { total_joined_squads: 6, ...sixSquadsPerUser },
    'You have already joined with maximum allowed squad.',
  ],
  ['a full league', { max_limit: 10, total_count: 10 }, 'Try another league.'],
  [
    'a full head-to-head league',
    { league_type: 'head_to_head', max_limit: 2, total_count: 2 },
    undefined,
  ],
])('joining %s with three squads shows the right message', (_, league, description) => {
  expect(getJoinRefusal(league, 3)?.description).toBe(description);
});
