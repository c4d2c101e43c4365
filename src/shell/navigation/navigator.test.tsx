import { guardScreen } from '../NavigationService';
import { currentPlace, moves, outerMoves, startOver } from './navigator';
import type { RouteName } from './params';
import { focusedEntry } from './rules';

const asked: string[] = [];

/** Opens forms one over the other, each with something in it. Their user lets all of it go. */
function fillIn(...forms: RouteName[]): void {
  for (const form of forms) {
    moves.navigate(form);
    guardScreen(focusedEntry(currentPlace()).key, (leave) => {
      asked.push(form);
      leave();
    });
  }
}

beforeEach(() => {
  asked.length = 0;
  startOver();
  moves.navigate('App');
});

test('what no screen has asked for is held up by each form that it would close', () => {
  fillIn('EditClub', 'ContactTellUs');
  outerMoves.navigate('MatchesList');
  expect(asked).toEqual(['ContactTellUs', 'EditClub']);
  expect(focusedEntry(currentPlace()).name).toBe('MatchesList');
});

test('a form of several steps is asked about once', () => {
  fillIn('ContactTellUs', 'PrivateLeagueName', 'SelectPrivateLeague', 'CreatePrivateLeague');
  outerMoves.navigate('MatchesList');
  expect(asked).toEqual(['CreatePrivateLeague', 'ContactTellUs']);
  expect(focusedEntry(currentPlace()).name).toBe('MatchesList');
});

test('a form that stays open is not asked about', () => {
  moves.navigate('Alerts');
  // Opened in the middle of something, in another tab: going there by hand changes its entry.
  fillIn('EditProfile');
  moves.navigate('Alerts');
  outerMoves.navigate('MyProfile');
  outerMoves.navigate('Matches');
  expect(asked).toEqual([]);
  expect(focusedEntry(currentPlace()).name).toBe('EditProfile');
});
