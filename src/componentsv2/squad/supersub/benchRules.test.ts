import type { Player } from '../../../core/records/squad';
import { getInitialSuperSub } from './benchRules';

const mySquads = [{ super_sub_player: { id: 4 } }, { super_sub_player: { id: '5' } }];
const bench: Player[] = [{ id: 4 }, { id: 5 }, { id: 6 }];

test.each([
  ['of the squad that is copied', { superSub: { id: 6 }, squadName: 'Squad 2' }, 6],
  ['of the saved squad with that number', { squadName: 'Squad 2' }, '5'],
  ['of a new squad', { squadName: 'Squad 3' }, undefined],
  ['who has been picked since', { superSub: { id: 7 }, squadName: 'Squad 1' }, undefined],
])('the initial supersub is %s', (_, params, expected) => {
  expect(getInitialSuperSub(params, mySquads, bench)).toBe(expected);
});
