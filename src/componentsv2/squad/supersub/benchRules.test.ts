/*
 * Checks which player the bench starts with for copied, saved and new squads.
 */
import type { Player } from '../../../core/records/squad';
import { getInitialSuperSub } from './benchRules';

/**
 * The position gives the squad number, so "Squad 2" finds '5'. This id is a string although the
 * bench has the number 5, and it is returned unconverted.
 */
const mySquads = [{ super_sub_player: { id: 4 } }, { super_sub_player: { id: '5' } }];
const bench: Player[] = [{ id: 4 }, { id: 5 }, { id: 6 }];

test.each([
  ['that of the copied squad', { superSub: { id: 6 }, squadName: 'Squad 2' }, 6],
  ['that of the saved squad with the same number', { squadName: 'Squad 2' }, '5'],
  ['empty for a new squad', { squadName: 'Squad 3' }, undefined],
  [
    'empty if the player has been picked since',
    { superSub: { id: 7 }, squadName: 'Squad 1' },
    undefined,
  ],
])('the initial supersub is %s', (_, params, expected) => {
  expect(getInitialSuperSub(params, mySquads, bench)).toBe(expected);
});
