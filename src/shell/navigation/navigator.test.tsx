import { guardScreen } from '../NavigationService';
import { currentPlace, moves, outerMoves } from './navigator';
import { focusedEntry } from './rules';

test('what no screen has asked for is held up by each form that it would close', () => {
  const asked: string[] = [];
  moves.navigate('App');
  for (const form of ['EditClub', 'ContactTellUs'] as const) {
    moves.navigate(form);
    guardScreen(focusedEntry(currentPlace()).key, (leave) => {
      asked.push(form);
      leave();
    });
  }
  outerMoves.navigate('MatchesList');
  expect(asked).toEqual(['ContactTellUs', 'EditClub']);
  expect(focusedEntry(currentPlace()).name).toBe('MatchesList');
});
